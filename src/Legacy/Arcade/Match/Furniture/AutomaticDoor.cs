using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Legacy.Network;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Slides aside for whoever comes near, and hides the room behind it from all others.</summary>
internal sealed class AutomaticDoor : EntityListener<IB_MovingDoorState>
{
    private const float Reach = 2.2f;
    private const float Way = 1.25f;
    private const float Speed = 3.2f;

    [Serialized]
    internal Transform _leaf = null!;

    private Roster? _roster;

    private enum Wish
    {
        Shut,
        Open,
    }

    protected override void Start() => _roster = Application.Scenes.FindFirst<Roster>();

    protected override void Update()
    {
        if (_roster is null)
        {
            return;
        }

        var isWanted = false;
        foreach (var one in _roster.All)
        {
            isWanted |= one.Standing is { } avatar && Vector3.Distance(avatar.Feet, Transform.Position) < Reach;
        }

        (State.IsEnabled, State.RequestedState) = (true, (int)(isWanted ? Wish.Open : Wish.Shut));
    }

    protected override void LateUpdate()
    {
        var (place, goal) = (_leaf.LocalPosition, State.RequestedState == (int)Wish.Open ? Way : 0);
        _leaf.LocalPosition = place with { X = Scalars.MoveTowards(place.X, goal, Speed * Clock.DeltaTime) };
    }
}
