using Engine.Time;

namespace Engine.Ui;

/// <summary>Moves for a while, and costs no call in the frames in which it does not.</summary>
internal interface IAnimated
{
    /// <summary>False once it has come to rest.</summary>
    bool Advance(Clock clock);
}
