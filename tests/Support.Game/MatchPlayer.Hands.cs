using Engine.Input;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Physics;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Support;

public sealed partial class MatchPlayer
{
    private const float ChestHeight = 1.2f;
    private const int PlainGround = 0;

    internal InputFeed Hands => Application.Input.Feed;

    /// <summary>Taps the key that an <see cref="InputActionId.Action"/> is on.</summary>
    public MatchPlayer Press(int action) => Hold(action, 2 * TickLoop.Seconds);

    /// <summary>If he walks about as a customer; then his firearm comes out.</summary>
    public MatchPlayer PutOnMask()
    {
        if (Hero.Require<CasingMode>().CasingModeActiveLocal)
        {
            Hold(InputActionId.Action.MaskEquip, 1.2f);
            _match.Until(() => State == CharacterState.Ready, seconds: 5);
        }

        return this;
    }

    public MatchPlayer Hold(int action, float seconds)
    {
        var key = (Key)Application.Controls.KeyboardMap.BindingsOf(action)[0].Control.Number;
        Hands.Press(key);
        _match.Pass(seconds);
        Hands.Release(key);
        _match.Step(2);
        return this;
    }

    /// <summary>Moves the mouse until the point is in the middle of the view.</summary>
    public MatchPlayer LookAt(Vector3 point) => LookAt(() => point);

    /// <summary>At his chest, where this player sees it.</summary>
    public MatchPlayer LookAt(MatchPlayer other) =>
        LookAt(() => Sees(other).Transform.Position + new Vector3(0, ChestHeight, 0));

    /// <summary>Walks along the level's paths with mouse and keys; he opens no doors. Fails if he gets stuck.</summary>
    public MatchPlayer WalkTo(Vector3 place, float within = 0.4f)
    {
        var path = Application.Navigation.Run(new NavigationPath(Position, place));
        new FunnelModifier().Apply(path);
        try
        {
            foreach (var corner in path.Points.Skip(1).Append(place))
            {
                WalkStraight(corner, () => DistanceTo(corner) < 0.25f || DistanceTo(place) < within);
            }
        }
        finally
        {
            Hands.Release(Key.W);
        }

        _match.Step(2);
        return this;
    }

    public MatchPlayer WalkTo(MatchPlayer other) => WalkTo(other.Position, within: 1.2f);

    /// <summary>From where he would see and reach a point.</summary>
    public IEnumerable<Vector3> FindGroundBefore(Vector3 point) =>
        from reach in (float[])[0.9f, 1.2f, 1.45f, 1.9f]
        from turn in Enumerable.Range(0, 16)
        let place = point + Vector3.Transform(new(0, 0, reach), Quaternion.Euler(0, 22.5f * turn))
        from floor in (float[])[point.Y - 1.2f, point.Y - 0.3f]
        let spot = Application.Navigation.FindNearest(place with { Y = floor })
        where spot is { Node.Tag: PlainGround }
        let ground = spot?.Position
        where ground is { } found && (found - place).Flat.Length() < 0.1f && point.Y - found.Y is > -0.3f and < 2.1f
        let eye = ground.Value + new Vector3(0, 1.6f, 0)

        // The ground knows nothing of what stands there on some nights only.
        let body = Shape.Capsule(ground.Value + new Vector3(0, 0.6f, 0), eye, 0.2f)
        where !Application.Physics.Check(body, LayerMaskCache.LineOfSightRaycastLayerMask)
        let end = point + Vector3.Normalize(eye - point) * 0.25f
        where !Application.Physics.Linecast(eye, end, LayerMaskCache.LineOfSightRaycastLayerMask)
        select ground.Value;

    /// <summary>On the authority, by another player, or else as by a fall.</summary>
    public MatchPlayer TakeDamage(int amount, MatchPlayer? from = null)
    {
        var host = _match.Host;
        var (victim, attacker) = (host.Sees(this), host.Sees(from ?? this));
        var blow = new DealDamageRequest(
            victim.Require<DamageReceiver>(),
            attacker.Transform.Position,
            victim.Transform.Position,
            host.Runner.SimulationTime,
            amount,
            false,
            "Fist",
            false,
            false,
            default
        );
        host.Do(() =>
            from is null
                ? victim.Require<DamageReceiver>().TakeDamage(null, blow, NetworkTeamId.Invalid)
                : attacker.Require<DamageDealer>().DealDamage(blow)
        );
        _match.Step(2);
        return this;
    }

    /// <summary>Strikes him down, and again on the floor if he can bleed out.</summary>
    public MatchPlayer Die()
    {
        var vitals = _match.Host.Sees(this).Require<HitPoints>();
        TakeDamage(100_000);
        if (vitals.CanBleedOut)
        {
            _match.Until(() => vitals.IsBleedingOut, seconds: 2);
            TakeDamage(1_000_000);
        }

        return this;
    }

    private MatchPlayer LookAt(Func<Vector3> point)
    {
        _match.Until(() => Hands.TurnTowards(Hero, point()) < 0.1f, seconds: 5);
        return this;
    }

    private void WalkStraight(Vector3 corner, Func<bool> hasArrived) =>
        _match.Until(
            () =>
            {
                if (hasArrived())
                {
                    return true;
                }

                if (Hands.TurnTowards(Hero, corner, isLevel: true) < 15)
                {
                    Hands.Press(Key.W);
                }
                else
                {
                    Hands.Release(Key.W);
                }

                return false;
            },
            seconds: 5 + DistanceTo(corner)
        );

    private float DistanceTo(Vector3 place) => ((place - Position) with { Y = 0 }).Length();
}
