namespace Engine.Time;

/// <summary>Decides how many ticks a frame has and what happens in them: a running network session.</summary>
public interface ITickDriver
{
    /// <summary>How far the frame lies between the last tick (0) and the next (1).</summary>
    float Alpha { get; }

    /// <summary>Runs the ticks of a frame, and in each forward tick <see cref="TickLoop.StepPhysics"/>.</summary>
    void RunTicks();
}
