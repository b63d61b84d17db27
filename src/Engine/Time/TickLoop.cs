using Engine.Scenes;

namespace Engine.Time;

/// <summary>The fixed steps of the simulation. Without a session to drive them, a tick is a step of physics.</summary>
public sealed class TickLoop
{
    public const int Rate = 60;
    public const float Seconds = 1f / Rate;

    // Frames of exactly one tick must give one tick each, whatever rounding does to the sum.
    private const double Tolerance = 1e-6;

    private readonly Clock _clock;
    private readonly SceneWorld _scenes;
    private double _unspent;

    internal TickLoop(Clock clock, SceneWorld scenes) => (_clock, _scenes) = (clock, scenes);

    /// <summary>The place of physics in a tick; gets the tick's length in seconds.</summary>
    public event Action<float>? PhysicsStep;

    public ITickDriver? Driver { get; set; }

    /// <inheritdoc cref="ITickDriver.Alpha"/>
    public float Alpha => Driver?.Alpha ?? (float)Math.Clamp(_unspent / Seconds, 0, 1);

    public void StepPhysics() => PhysicsStep?.Invoke(Seconds);

    internal void Run()
    {
        if (Driver is { } driver)
        {
            driver.RunTicks();
            return;
        }

        _unspent += _clock.DeltaTime;
        while (_unspent >= Seconds - Tolerance)
        {
            _unspent -= Seconds;
            _scenes.StartPending();
            StepPhysics();
        }
    }
}
