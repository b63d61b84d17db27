using Content.Simulation;
using Engine.Input;
using Engine.Mathematics;
using Engine.Navigation;
using Engine.Net;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using Support;

namespace Crews;

// How he stays unseen: he looks who could see him on his way, and reckons how sure that would make them.
internal sealed partial class Burglar
{
    private const float WalkingSpeed = 3.6f;
    private const float CrouchingSpeed = 1.9f;

    /// <summary>Somebody's doubt that he takes upon himself: they call at 1 and wonder at a half.</summary>
    private const float BoldestRisk = 0.8f;
    private const float UsualRisk = 0.35f;

    /// <summary>A guard who wonders comes to look, and would have to fall where others find him.</summary>
    private const float DoubtfulRisk = 0.48f;

    /// <summary>Metres that he goes to hold up a witness.</summary>
    private const float Nearby = 14;

    /// <summary>Metres at which he would be felt.</summary>
    private const float Touch = 1.1f;

    /// <summary>What he takes for a while for the chance of meeting a guard, before he passes behind his back.</summary>
    private const float ShyRisk = 0.42f;
    private const float GuardSpeed = 0.8f;

    /// <summary>Metres beyond which a guard is somebody else's worry.</summary>
    private const float Room = 3;

    /// <summary>Metres from which a guard hears whoever doesn't crouch.</summary>
    private const float Earshot = 6;

    /// <summary>Metres from the way of a guard at which he would run into somebody who waits there.</summary>
    private const float Aside = 1.6f;

    private static readonly Vector3 Chest = new(0, 1.2f, 0);

    private readonly GlobalHeistAlertness _house;
    private readonly List<Vector3> _crumbs = [];
    private List<Watcher> _watchers = [];
    private float _heldSince;
    private float _lastHeld = float.MinValue;
    private bool _isHeld;
    private int _ticks;
    private int _awakeCount;
    private bool _hasHeardAlarm;

    /// <summary>Whom he holds up, and need not hide from.</summary>
    private HeistAlertnessIndicator? _victim;

    public bool IsQuiet => !_house.Alerted;

    /// <summary>Otherwise he minds nobody's eyes.</summary>
    public bool IsUnseen { get; init; }

    /// <summary>He goes on with his work until somebody stands before him.</summary>
    public bool IsCareless { get; init; }

    private bool Hides => IsUnseen && IsQuiet && !IsCustomer;

    /// <summary>Whoever is awake, free, and sees.</summary>
    private IEnumerable<Watcher> Awake =>
        _watchers.Where(each => each.IsAwake && !each.Is(_victim) && !(IsInTheWay(each) && IsPrey(each)));

    /// <summary>A witness, and no guard who lies beside his place.</summary>
    public HeistAlertnessIndicator Person(string place, Vector3 near) =>
        Player
            .All<HeistAlertnessIndicator>()
            .FindAll(static one => new Watcher(one) is { Walks: false, IsCamera: false })
            .MinBy(one => Vector3.Distance(one.Transform.Position, near))
        ?? throw new HeistFailed($"finds nobody {place}");

    private void Watch()
    {
        Pulse.Feel();
        Film?.Roll();
        if (_ticks++ % 30 == 0)
        {
            _watchers = Player.All<HeistAlertnessIndicator>().ConvertAll(static one => new Watcher(one));
            if (Awake.Count() is var count && count != _awakeCount)
            {
                _awakeCount = count;
                _watchedGround.Clear();
            }
        }

        if (!IsQuiet && !_hasHeardAlarm)
        {
            _hasHeardAlarm = true;
            Note($"hears the alarm, given by {string.Join(", ", _watchers.Where(MayHaveCalled))}");
            if (IsUnseen)
            {
                throw new HeistFailed("somebody has raised the alarm");
            }
        }
    }

    /// <summary>He is sure of a heist, or stands on one of the pedals that ring by themselves.</summary>
    private bool MayHaveCalled(Watcher watcher) =>
        watcher.IsAwake
        && (
            watcher.Alertness > 0.99f
            || Array.Exists(
                _plan.Things,
                thing => thing.Type == "Alarm" && Vector3.Distance(thing.At, watcher.Place) < Touch
            )
        );

    /// <summary>Whether it is better to stand here than to go on.</summary>
    private bool MustWait(List<Vector3> way)
    {
        if (!Hides || _isSilencing)
        {
            return false;
        }

        var risk = RiskOf(way, restSeconds: 0.5f);
        if (_fear is not { } fear)
        {
            return false;
        }

        // Who walks will be gone soon, and who stays will not.
        var patience = Seconds - _lastHeld < 10 ? Seconds - _heldSince : 0;
        var boldest = IsDark ? DoubtfulRisk : BoldestRisk;
        var bold = fear.Walks ? float.Lerp(UsualRisk, boldest, Math.Clamp((patience - 5) / 40, 0, 1)) : BoldestRisk;

        // Who is in view already may be out of it sooner if he goes on.
        if (risk <= bold || (!IsUnseenAt(Position) && risk <= RiskOf(Hideout() is { } hideout ? [hideout] : [], 3)))
        {
            return false;
        }

        if (Seconds - _lastHeld > 10)
        {
            _heldSince = Seconds;
            Note($"waits for {fear}");
        }

        _lastHeld = Seconds;
        if (patience > (IsDark ? 20 : 3) && IsAlone(fear))
        {
            TieUp(fear.Mind);
            return false;
        }

        if (patience > 8 && !IsDark && fear.Walks && IsPrey(fear))
        {
            _marked.Add(fear.Mind);
        }

        return true;
    }

    /// <summary>A witness whom he can go up to without another seeing it.</summary>
    private bool IsAlone(Watcher witness)
    {
        if (witness.Walks || witness.IsCamera || DistanceTo(witness.Place) > Nearby)
        {
            return false;
        }

        var (way, door) = FindWay(witness.Place);
        _victim = witness.Mind;
        var risk = RiskOf(way, restSeconds: 3);
        _victim = null;
        return door is null && LengthOf(way) < Nearby && risk < BoldestRisk;
    }

    private static bool IsInDoubt(Watcher watcher) => watcher.Alertness > 0.1f;

    /// <summary>Who would notice him first.</summary>
    private Watcher? _fear;

    /// <summary>He reckons with what is behind it.</summary>
    private Door? _doorToOpen;

    private float? SecondsUntilNoticed(Watcher watcher, Vector3 place) =>
        watcher.SecondsToNotice(place, Player.Application.Physics, _doorToOpen)
        * Player.Hero.Require<Perceived>().GetConcealmentStatMultiplier();

    public bool IsCustomer => Player.Hero.Require<CasingMode>().CasingModeActiveLocal;

    /// <summary>How sure anybody will be, at most, of one who goes this way and then stays for a while.</summary>
    private float RiskOf(List<Vector3> way, float restSeconds)
    {
        var worst = 0f;
        _fear = null;
        var steps = StepsAlong(way, restSeconds).ToList();
        foreach (var watcher in Awake)
        {
            var sure = watcher.Alertness;
            var (most, time) = (0f, 0f);
            foreach (var (place, seconds) in steps)
            {
                time += seconds;
                sure = SecondsUntilNoticed(watcher, place) is { } needed
                    ? sure + seconds / needed * (sure > 0.5f ? 0.5f : 1)
                    : Math.Max(0, sure - 0.1f * seconds);
                sure = Vector3.Distance(place, watcher.Place) < Touch ? 1 : sure;
                sure = IsDark && MayMeet(watcher, place, time) ? Math.Max(sure, ShyRisk) : sure;
                most = Math.Max(most, sure);
            }

            if (most > worst)
            {
                (worst, _fear) = (most, watcher);
            }
        }

        return worst;
    }

    /// <summary>In the dark a guard is feared for where he may walk meanwhile, and not for what he sees.</summary>
    private bool MayMeet(Watcher guard, Vector3 place, float seconds) =>
        guard.Walks
        && Vector3.Dot(place - guard.Place, guard.Ahead) > 0
        && Vector3.Distance(place, guard.Place) < Touch + Math.Min(GuardSpeed * seconds, Room)
        && !Player.Application.Physics.Linecast(
            guard.Place + Chest,
            place + Chest,
            LayerMaskCache.LineOfSightRaycastLayerMask
        );

    /// <summary>The next twelve metres, and how long he is at each place.</summary>
    private IEnumerable<(Vector3 Place, float Seconds)> StepsAlong(List<Vector3> way, float restSeconds)
    {
        const float step = 0.6f;
        var (place, left) = (Position, 12f);
        yield return (place, 0.1f);
        foreach (var corner in way)
        {
            while (Vector3.Distance(place, corner) > step && left > 0)
            {
                place += Vector3.Normalize(corner - place) * step;
                left -= step;
                yield return (place, step / (_isCrouching ? CrouchingSpeed : WalkingSpeed));
            }
        }

        if (left > 0)
        {
            yield return (place, restSeconds);
        }
    }

    private bool IsUnseenAt(Vector3 place) => Awake.All(watcher => SecondsUntilNoticed(watcher, place) is null);

    /// <summary>The last place of his way where nobody would see him now, best where no guard comes by; null if he stands in one.</summary>
    private Vector3? Hideout()
    {
        if (IsUnseenAt(Position) && !IsOnRound(Position))
        {
            return null;
        }

        var index = _crumbs.FindLastIndex(place => !IsOnRound(place) && IsUnseenAt(place));
        if (index < 0 && IsUnseenAt(Position))
        {
            return null;
        }

        index = index < 0 ? _crumbs.FindLastIndex(IsUnseenAt) : index;
        return index < 0 ? FarthestCrumb() : _crumbs[index];
    }

    /// <summary>Where it takes longest to make him out; null if that is here.</summary>
    private Vector3? FarthestCrumb()
    {
        var best = _crumbs
            .Append(Position)
            .MaxBy(place => Awake.Min(watcher => Vector3.Distance(watcher.Place, place)));
        return DistanceTo(best) > 1 ? best : null;
    }

    private bool IsOnRound(Vector3 place) =>
        Array.Exists(
            _plan.Patrols,
            patrol =>
                Array.Exists(
                    patrol.Ways,
                    way =>
                    {
                        var start = patrol.Points[way.From].Pose.Position;
                        var line = patrol.Points[way.To].Pose.Position - start;
                        var share = Math.Clamp(Vector3.Dot(place - start, line) / line.LengthSquared(), 0, 1);
                        return Vector3.Distance(place, start + share * line) < Aside;
                    }
                )
        );

    /// <summary>A guard who hardly sees him, and would hear him.</summary>
    private bool IsInEarshot(Watcher guard) =>
        guard is { Walks: true, IsAwake: true }
        && Vector3.Distance(guard.Place, Position) < Earshot
        && (IsDark || SecondsUntilNoticed(guard, Position) is null);

    /// <summary>Out of the sight of whoever wonders about him, the way that he has come; he runs unless that is heard.</summary>
    private void StepBack()
    {
        if (Hideout() is not { } hideout)
        {
            Step(6);
            return;
        }

        var isHeard = IsDark && !_watchers.Exists(IsInDoubt) && _watchers.Exists(IsInEarshot);
        Crouch(isHeard);
        using var sprint = isHeard ? default : Holding(InputActionId.Action.Sprint);
        for (var tick = 0; tick < 120 && DistanceTo(hideout) > 0.4f; tick++)
        {
            var way = FindWay(hideout).Way;
            if (Hands.TurnTowards(Player.Hero, way[0], isLevel: true, countsPerDegreeLeft: 8) < 25)
            {
                Hands.Press(Key.W);
            }

            Step();
        }

        Hands.Release(Key.W);
        Step(2);
    }

    private void LeaveCrumb()
    {
        if (_crumbs.Count == 0 || Vector3.Distance(_crumbs[^1], Position) > 0.7f)
        {
            _crumbs.Add(Position);
            if (_crumbs.Count > 60)
            {
                _crumbs.RemoveAt(0);
            }
        }
    }

    /// <summary>Begins nothing for which he would have to stand in somebody's view.</summary>
    private void AwaitCalm(float seconds)
    {
        Defend();
        for (var end = Seconds + 90; Hides && Seconds < end; )
        {
            var bold = float.Lerp(BoldestRisk, UsualRisk, Math.Clamp((end - Seconds - 20) / 60, 0, 1));
            if (RiskOf([], seconds) < (_fear is { Walks: true } ? bold : BoldestRisk) || _isSilencing)
            {
                return;
            }

            StepBackAndReturn();
            Defend();
        }
    }

    private void StepBackAndReturn()
    {
        var place = Position;
        StepBack();
        for (var end = Seconds + 8; Seconds < end && IsUnseenAt(Position) && Awake.Any(IsInDoubt); )
        {
            Step();
        }

        for (var end = Seconds + 60; DistanceTo(place) > 0.4f && IsQuiet && Seconds < end; )
        {
            Follow(FindWay(place).Way, 0.4f);
        }

        Hands.Release(Key.W);
    }

    private bool MustLetGo() =>
        Hides
            ? !_isSilencing && _watchers.Exists(static watcher => watcher is { IsAwake: true, IsCalling: true })
            : IsHurt && SeesOfficer && !IsCareless;

    /// <summary>Of a camera or a witness who stays where he is, or within his reach.</summary>
    private bool IsInView(Vector3 place) =>
        Hides
        && Awake.Any(watcher =>
            !watcher.Walks
            && (
                Vector3.Distance(watcher.Place, place - Chest) < 2 * Touch
                || SecondsUntilNoticed(watcher, place - Chest) is not null
            )
        );

    private bool IsWatchedGround(NavigationNode node)
    {
        if (!_watchedGround.TryGetValue(node, out var isWatched))
        {
            _watchedGround[node] = isWatched = Awake.Any(watcher =>
                (!watcher.Walks || IsAtHisPost(watcher)) && SecondsUntilNoticed(watcher, node.Position) is not null
            );
        }

        return isWatched;
    }

    private bool IsAtHisPost(Watcher guard) =>
        Array.Exists(_plan.Posts, post => Vector3.Distance(post.Pose.Position, guard.Place) < 1);

    /// <summary>A guard, a witness or a camera, as somebody sees them who knows how they look.</summary>
    private sealed class Watcher(HeistAlertnessIndicator mind)
    {
        private static readonly Vector3 EyesOfPeople = new(0, 1.6f, 0);
        private static readonly PerceptionConfig Sight = Senses.Perception.Value.PerceptionConfig;
        private static readonly float Farthest = Sight.SightDetectionMaxDistance * Sight.SightDetectionMaxDistance;

        private readonly VolumeSensor _view = mind.SceneObject.Require<VolumeSensor>();
        private readonly Perceiver _senses = mind.SceneObject.Require<Perceiver>();
        private readonly CharacterStateMachine? _body = mind.SceneObject.Get<CharacterStateMachine>();
        private readonly Hitbox _head =
            mind.SceneObject.GetAllInChildren<Hitbox>().Find(static part => part.Name == "Head")
            ?? mind.SceneObject.GetAllInChildren<Hitbox>()[0];

        public bool IsCamera => _body is null;

        /// <summary>Where he looks now says nothing about later.</summary>
        public bool Walks => mind.SceneObject.Get<NpcSetPieceInitializer>() is { Type: NpcType.Guard };

        public float Alertness => mind.Alertness;

        public HeistAlertnessIndicator Mind => mind;

        /// <summary>The house does not know yet, but soon will.</summary>
        public bool IsCalling => mind.Alerted;

        public Vector3 Place => mind.Transform.Position;

        public Vector3 Ahead => mind.Transform.Forward;

        public Vector3 Head => _head.Transform.Position;

        public bool Is(HeistAlertnessIndicator? other) => mind == other;

        public bool IsAwake =>
            mind.HasValidObject()
            && _senses.CanSee
            && mind.SceneObject.Get<HitPoints>() is not { IsAlive: false }
            && _body
                is not {
                    CurrentState: CharacterState.Tied or CharacterState.TiedEnter or CharacterState.TiedEnterFromProne
                };

        /// <summary>From nothing to certainty, as long as doubts do not slow him; null if he does not see that place.</summary>
        public float? SecondsToNotice(Vector3 place, PhysicsWorld physics, Door? openedDoor)
        {
            if (!_view.IsInMainFov(place))
            {
                return null;
            }

            var eye = mind.Transform.Position + (IsCamera ? default : EyesOfPeople);

            // One shoulder round a corner is enough.
            var side = Vector3.Cross(Vector3.Normalize((place - eye).Flat), Vector3.UnitY) * 0.35f;
            return
                IsHidden(eye, place + Chest, physics, openedDoor)
                && IsHidden(eye, place + Chest + side, physics, openedDoor)
                && IsHidden(eye, place + Chest - side, physics, openedDoor)
                ? null
                : _senses.SightDetectionTimeScalar
                    * Sight.SightDetectionTime
                    * Sight.SightDistanceDetectionCurve.Evaluate(
                        Math.Min(1, Vector3.DistanceSquared(eye, place) / Farthest)
                    );
        }

        private static bool IsHidden(Vector3 from, Vector3 to, PhysicsWorld physics, Door? openedDoor)
        {
            var way = to - from;
            var mask = LayerMaskCache.LineOfSightRaycastLayerMask;
            return physics.Raycast(from, way, way.Length(), mask, out var hit)
                && (
                    openedDoor is null
                    || hit.Collider.SceneObject.GetInParents<Door>() != openedDoor
                    || physics.Linecast(hit.Point + Vector3.Normalize(way) * 0.3f, to, mask)
                );
        }

        public override string ToString() =>
            $"{mind.Name} at {mind.Transform.Position.X:0.0}, {mind.Transform.Position.Z:0.0}";
    }
}
