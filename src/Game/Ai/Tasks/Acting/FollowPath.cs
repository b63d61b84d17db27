/*
 * Hands a ready NavigationPath to the movement that MoveTask drives, in place of a target
 * position. The path and Walk are read once, when the move starts, while Sprint is read again
 * during the move.
 */
using Engine.Behaviours;
using Engine.Content;
using Engine.Navigation;

namespace RadazUvodarIderezi.Scripts.Ai;

/// <summary>Goes along a path that exists already.</summary>
public sealed class FollowPath : MoveTask
{
    [field: Serialized]
    public Parameter<NavigationPath> TargetPath { get; init; } = new();

    [field: Serialized]
    public Parameter<bool> Walk { get; init; } = false;

    [field: Serialized]
    public Parameter<bool> Sprint { get; init; } = false;

    protected override AiMoveRequest CreateRequest() => new(TargetPath.Value!, Walk.Value);

    protected override bool WantsToSprint() => Sprint.Value;
}
