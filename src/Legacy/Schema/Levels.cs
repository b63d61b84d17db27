/*
 * Declares the networked states of a level and its round: scene objects, doors, time, score,
 * abilities, contents, the van, blockers and glass. Most extend IState directly and stand alone.
 * The exception is IB_VanState, which builds on IB_ContentState.
 */
using Legacy.Network;

namespace Legacy.Schema;

// One line for each property; the formatter would break each in two.
// csharpier-ignore-start

[State(66)]
public interface IB_SceneObject : IState
{
    [Range(0, 255)] int State { get; set; }
    /// <summary>
    /// The range goes below zero, so -1 can be carried as well as a running time.
    /// </summary>
    [Range(-1, 2600, 100)] float Timer { get; set; }
}

[State(72)]
public interface IB_MovingDoorState : IState
{
    bool IsEnabled { get; set; }
    [Range(0, 15)] int RequestedState { get; set; }
}

[State(75)]
public interface IB_TimeManagerState : IState
{
    [Range(0, 511), To(Peers.Proxies)] int Time { get; set; }
    [To(Peers.Proxies)] bool IsExtraTime { get; set; }
}

[State(77)]
public interface IB_GameState : IState
{
    [Range(0, 15)] int GameState { get; set; }
    [Range(0, 10000)] int ScoreLeft { get; set; }
    [Range(0, 10000)] int ScoreRight { get; set; }
}

[State(78)]
public interface IB_AbilityState : IState
{
    [Range(0, 3), To(Peers.Controller)] int State { get; set; }
    [Range(0, 1, 200), To(Peers.Controller), Snap(10)] float Progress { get; set; }
}

[State(80)]
public interface IB_ContentState : IState
{
    [Range(0, 15)] int ContentCount { get; set; }
}

/// <summary>
/// Inherits ContentCount, so a van carries both its count and its own State, under a separate state
/// number.
/// </summary>
[State(81)]
public interface IB_VanState : IB_ContentState
{
    [Range(0, 3)] int State { get; set; }
}

[State(87)]
public interface IB_SceneBlocker : IState
{
    bool WantBlockersOn { get; set; }
}

[State(88)]
public interface IB_GlassState : IState
{
    /// <summary>
    /// May be null, so readers have to check before using it.
    /// </summary>
    IToken? State { get; set; }
}

[State(89)]
public interface IB_ScoreState : IState
{
    IToken? Score { get; set; }
}
// csharpier-ignore-end
