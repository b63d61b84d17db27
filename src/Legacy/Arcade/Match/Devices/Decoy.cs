/*
 * Walks a figure straight ahead from where its owner put it, and turns it when something is in the
 * way. Work moves it on the server and writes to the state, and LateUpdate sets the transform from
 * that state.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Legacy.Schema;

namespace Legacy.Arcade.Match;

/// <summary>Looks like a player who walks away, and bursts like a bubble.</summary>
internal sealed class Decoy : Device, IFigure
{
    private const float Speed = 1.6f;

    [Serialized]
    internal MeshRenderer _redVest = null!;

    [Serialized]
    internal MeshRenderer _blueVest = null!;

    public bool IsDown => State.IsDeath;
    public Vector3 Feet => Transform.Position;
    public Vector3 Eyes => Feet + new Vector3(0, 1.6f, 0);

    protected override float Health => 30;

    private IB_SoldierState State => (IB_SoldierState)Entity.State;

    /// <summary>
    /// The owner's avatar must be there when this runs, as its yaw and weapon are copied.
    /// </summary>
    protected override void Prepare()
    {
        (State.Position, State.Yaw, State.HPNormalized) = (Place, Owner.Avatar!.State.Yaw, 1);
        State.WeaponID = Owner.Avatar.State.WeaponID;
    }

    protected override void ShowHealth() => State.HPNormalized = Math.Max(0, HealthLeft / Health);

    protected override void Work()
    {
        var way = Vector3.Transform(Vector3.UnitZ, Quaternion.Euler(0, State.Yaw));
        var next = Place + way * Speed * Clock.DeltaTime;
        // Looks half a metre beyond the next step, and a metre above its feet.
        if (Ballistics.IsInSight(Place + Vector3.UnitY, next + way * 0.5f + Vector3.UnitY))
        {
            Transform.Position = State.Position = next;
        }
        else
        {
            // It stands still for this frame. Three turns of 130 make 390, so it tries new ways
            // instead of going back and forth.
            State.Yaw = Scalars.DeltaAngle(0, State.Yaw + 130);
        }
    }

    protected override void LateUpdate()
    {
        (_redVest.Enabled, _blueVest.Enabled) = (Side == ArcadeSide.Heisters, Side == ArcadeSide.Enforcers);
        Transform.Pose = new(State.Position, Quaternion.Euler(0, State.Yaw));
    }
}
