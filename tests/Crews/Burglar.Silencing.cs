using Engine.Input;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using Support;

namespace Crews;

// How he keeps the house quiet: a suppressed pistol for guards and cameras, and a barrel in the face of any other witness.
internal sealed partial class Burglar
{
    /// <summary>Metres at which he is sure of a head.</summary>
    private const float SureShot = 15;

    /// <summary>Metres from which he would run into somebody.</summary>
    private const float Bump = 1.8f;

    /// <summary>Metres at which a witness will not overlook a body for long.</summary>
    private const float Beside = 7;

    /// <summary>Nobody hears it as a shot.</summary>
    private const float Suppressed = 0.5f;

    /// <summary>Guards who have to fall.</summary>
    private readonly HashSet<HeistAlertnessIndicator> _marked = [];

    private bool _isSilencing;

    /// <summary>Guards hardly see him, and he can pass them at arm's length.</summary>
    public bool IsDark { get; set; }

    /// <summary>A part of the house that he keeps free of guards, so that nobody finds those who fell there.</summary>
    public Func<Vector3, bool>? Territory { get; set; }

    /// <summary>Where whoever falls is found sooner or later, though nobody looks there now.</summary>
    public Func<Vector3, bool>? Showplace { get; set; }

    private bool IsSuppressed =>
        Player.Hero.Require<StatRegistry>().TryGetFirearmStats(out var firearm) && firearm.NoiseLevel < Suppressed;

    /// <summary>Takes the pistol to hide, and the larger firearm to fight.</summary>
    private void Draw(bool isSuppressed)
    {
        for (var attempt = 0; IsSuppressed != isSuppressed && attempt < 3; attempt++)
        {
            Player.Press(InputActionId.Action.SwitchWeapon);
            Step(50);
        }
    }

    /// <summary>
    /// Stops whoever is calling for help, and fires at cameras and at guards who begin to wonder. Gives whether there was
    /// anybody.
    /// </summary>
    private bool Silence()
    {
        if (_isSilencing || !Hides)
        {
            return false;
        }

        _isSilencing = true;
        try
        {
            // A guard who only wonders can wait until nobody calls any more.
            if (
                _watchers
                    .FindAll(each => IsAlarmed(each) && CanReach(each.Place))
                    .MaxBy(static each => each.IsCalling) is
                { } caller
            )
            {
                var cause = caller.Mind.MostRecentStimulusLocation;
                Note($"hears {caller}: {caller.Mind.AlertType} of {cause.X:0.0}, {cause.Z:0.0}");
                Stop(caller);
                return true;
            }

            if (_watchers.Find(each => IsInTheWay(each) && IsPrey(each) && IsClear(each)) is { } mark)
            {
                Note($"fires at {mark}");
                Shoot(mark);
                return true;
            }
        }
        finally
        {
            _isSilencing = false;
        }

        return false;
    }

    /// <summary>Each body that is left lying can be found, so he lets be who does not mind him.</summary>
    private bool IsInTheWay(Watcher watcher) =>
        watcher.IsCamera
        || _marked.Contains(watcher.Mind)
        || (
            IsDark
                ? watcher.Alertness > 0.85f
                : watcher.Alertness > 0.35f || Vector3.Distance(watcher.Place, Position) < Bump
        );

    /// <summary>He calls for help, or is a guard who will in a moment.</summary>
    private bool IsAlarmed(Watcher watcher) =>
        watcher.IsAwake && (watcher.IsCalling || (!IsDark && watcher is { Walks: true, Alertness: > 0.6f }));

    /// <summary>Lets a guard who stands before a door, or in a room, go on first.</summary>
    public void LetPass(Vector3 place, float within = 4) => Until(() => IsFree(place, within), seconds: 80);

    /// <summary>Whether no guard is there.</summary>
    public bool IsFree(Vector3 place, float within) =>
        !_watchers.Exists(guard =>
            guard is { Walks: true, IsAwake: true }
            && Math.Abs(guard.Place.Y - place.Y) < 2
            && Vector3.Distance(guard.Place, place) < within
        );

    /// <summary>Fires at the lock of a door that opens from its other side alone.</summary>
    public void ShootOpen(string door)
    {
        var target = Door(door).SceneObject.GetAllInChildren<Breakable>()[0].Transform;
        for (var end = Seconds + 30; !IsOpen(door) && Seconds < end; )
        {
            if (Loadout.AmmoInMagazine == 0)
            {
                Player.Press(InputActionId.Action.Reload);
                Step(110);
            }

            if (Hands.TurnTowards(Player.Hero, target.Position - new Vector3(0, 0.1f, 0)) < 1)
            {
                using (Holding(Key.Mouse0))
                {
                    Step(2);
                }

                Step(10);
            }

            Step();
        }

        Until(() => Door(door).IsWideOpen, seconds: 5);
        Note($"has shot open {door}");
    }

    /// <summary>Goes after whoever has come there, and ties up who would see a fallen guard as soon as he turns round.</summary>
    public void Sweep()
    {
        for (var end = Seconds + 120; Hides && Seconds < end && FindIntruder() is { } guard; )
        {
            if (_watchers.Find(SitsBesideBody) is { } witness)
            {
                TieUp(witness.Mind);
                continue;
            }

            _marked.Add(guard.Mind);
            if (!Silence())
            {
                Advance(guard.Place);
            }
        }

        Hands.Release(Key.W);
    }

    private bool SitsBesideBody(Watcher witness) =>
        witness is { Walks: false, IsCamera: false, IsAwake: true }
        && DistanceTo(witness.Place) < Nearby
        && _watchers.Exists(guard =>
            guard is { Walks: true, IsAwake: false }
            && Vector3.Distance(guard.Place, witness.Place) < Beside
            && !Player.Application.Physics.Linecast(
                witness.Head,
                guard.Place + Chest,
                LayerMaskCache.LineOfSightRaycastLayerMask
            )
        )
        && CanReach(witness.Place);

    private Watcher? FindIntruder() =>
        _watchers.Find(each =>
            each is { Walks: true, IsAwake: true } && Territory?.Invoke(each.Place) == true && CanReach(each.Place)
        );

    /// <summary>A camera, or a guard who would fall where no witness sees it.</summary>
    private bool IsPrey(Watcher mark) =>
        mark is { IsAwake: true }
        && (mark.Walks || mark.IsCamera)
        && Vector3.Distance(mark.Place, Position) < SureShot
        && IsSuppressed
        && (
            mark.IsCamera
            || Showplace?.Invoke(mark.Place) != true
                && _watchers.TrueForAll(other =>
                    other.Walks
                    || !other.IsAwake
                    || other.SecondsToNotice(mark.Place, Player.Application.Physics, null) is null
                )
        );

    private bool IsClear(Watcher mark)
    {
        var eye = Position + new Vector3(0, 1.55f, 0);
        var head = mark.Head;
        return !Player.Application.Physics.Linecast(
            eye,
            head + Vector3.Normalize(eye - head) * (mark.IsCamera ? 0.5f : 0),
            LayerMaskCache.LineOfSightRaycastLayerMask
        );
    }

    private void Stop(Watcher caller)
    {
        if (caller is { Walks: false, IsCamera: false })
        {
            TieUp(caller.Mind);
        }
        else
        {
            Shoot(caller);
        }
    }

    /// <summary>One aimed round after the other; he goes to where he has a clear line.</summary>
    private void Shoot(Watcher mark)
    {
        for (var end = Seconds + 9; mark.IsAwake && Seconds < end && IsQuiet && !IsAnotherWorse(mark); )
        {
            if (!IsClear(mark))
            {
                Run(mark.IsCamera ? Position : mark.Place);
                continue;
            }

            Hands.Release(Key.W);
            if (Loadout.AmmoInMagazine == 0)
            {
                Player.Press(InputActionId.Action.Reload);
                Step(110);
            }

            var width = float.RadiansToDegrees(0.09f / Vector3.Distance(mark.Head, Position));
            if (Hands.TurnTowards(Player.Hero, mark.Head, countsPerDegreeLeft: 6) < Math.Max(width, 0.35f))
            {
                using (Holding(Key.Mouse0))
                {
                    Step(2);
                }

                Step(8);
            }

            Step();
        }

        Hands.Release(Key.W);
        if (Loadout.AmmoInMagazine < 6)
        {
            Player.Press(InputActionId.Action.Reload);
        }
    }

    /// <summary>Somebody else has begun to call, and this one has not.</summary>
    private bool IsAnotherWorse(Watcher mark) =>
        !mark.IsCalling
        && _watchers.Exists(other => other is { IsAwake: true, IsCalling: true } && CanReach(other.Place));

    private void Run(Vector3 place)
    {
        var (way, door) = FindWay(place);
        if (door is not null && DistanceTo(FrontOf(door)) < 0.6f)
        {
            Open(door);
            return;
        }

        Crouch(false);
        using var sprint = Holding(InputActionId.Action.Sprint);
        if (door is not null)
        {
            way = FindWay(FrontOf(door)).Way;
        }

        var corner = way.Find(corner => DistanceTo(corner) > 0.3f) is { X: not 0 } next ? next : way[^1];
        var (start, isFacing) = (Position, true);
        for (var tick = 0; tick < 6; tick++)
        {
            if (Hands.TurnTowards(Player.Hero, corner, isLevel: true, countsPerDegreeLeft: 8) < 25)
            {
                Hands.Press(Key.W);
            }
            else
            {
                isFacing = false;
            }

            Step();
        }

        // The leaf of a door, for example.
        if (isFacing && Vector3.Distance(start, Position) < 0.02f)
        {
            Hands.Release(Key.W);
            GetFree();
        }
    }
}
