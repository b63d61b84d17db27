using Engine.Injection;
using Engine.Input;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Support;

/// <summary>In the order in which the players have joined.</summary>
public enum DuelRole
{
    Host,
    Shooter,
    Runner,
}

/// <summary>A bullet of the shooter's that met the runner.</summary>
/// <param name="Tick">When it was fired.</param>
/// <param name="Lead">Metres by which the runner, as this peer has him, is past that place.</param>
public readonly record struct DuelHit(int Tick, float Lead);

/// <summary>
/// One of three in a death match at the Orion, played with mouse and keys from nothing but what his own game shows. The
/// runner sprints to and fro in the foyer, the shooter fires single rounds at him, and the host puts both in place.
/// </summary>
public sealed class Duellist
{
    private const float HalfLane = 5;
    private const float SecondsBetweenRounds = 0.4f;
    private const float QuickHand = 10;

    /// <summary>Seconds by which the crosshair trails what the mouse follows.</summary>
    private const float HandsDelay = 0.03f;
    private static readonly Vector3[] Places = [new(4, 0.35f, 7), new(0, 0.35f, 3.5f), new(0, 0.35f, -2.5f)];

    private readonly NetworkRunner _session;
    private readonly InputFeed _hands;
    private readonly SceneObject[] _heroes;
    private float _heading = 1;
    private float _nextRoundTime;

    /// <param name="match">The scope of a match in which all three stand.</param>
    public Duellist(Scope match)
    {
        _session = match.Resolve<NetworkRunner>();
        _hands = _session.Application.Input.Feed;
        var players = _session.GetAllBehaviours(new List<PlayFabDataBehaviour>());
        players.Sort((a, b) => a.Object.InputAuthority.CompareTo(b.Object.InputAuthority));
        _heroes = [.. players.Select(player => player.SceneObject)];
        Role = (DuelRole)players.FindIndex(player => player.HasInputAuthority);

        var mode = _session.GetAllBehaviours(new List<MatchMode>()).Single();
        mode.SceneObject.Require<KillFeed>()
            .KillEvents.ObserveAdd()
            .Subscribe(added => Deaths.Add(RoleOf(added.Value.KillEvent.DeadDamageReceiver!.SceneObject)));
        var teams = _heroes.Select(hero => hero.Require<TeamOwner>().Team).ToList();
        mode.MatchEnded.Subscribe(
            output =>
                Result = new(
                    output.MatchSummaryModel!.LocalPlayerMatchOutcome,
                    [.. teams.Select(team => output.MatchSummaryModel.MatchResults.TeamScoreLookup[team])]
                ),
            _ => { }
        );
    }

    public DuelRole Role { get; }

    /// <summary>As the host has decided them, or as the shooter has seen them.</summary>
    public List<DuelHit> Hits { get; } = [];

    /// <summary>As the kill feed has told them.</summary>
    public List<DuelRole> Deaths { get; } = [];

    /// <summary>Null until the match has ended in good order.</summary>
    public DuelResult? Result { get; private set; }

    private SceneObject Shooter => _heroes[(int)DuelRole.Shooter];

    private SceneObject Runner => _heroes[(int)DuelRole.Runner];

    /// <summary>Call it after every frame.</summary>
    public void Play()
    {
        if (Result is not null || !_session.IsRunning)
        {
            return;
        }

        using var visit = _session.Application.Enter();
        NoteHits();
        switch (Role)
        {
            case DuelRole.Host:
                PutInPlace();
                break;
            case DuelRole.Shooter:
                Shoot();
                break;
            case DuelRole.Runner:
                Run();
                break;
        }
    }

    private DuelRole RoleOf(SceneObject hero) => (DuelRole)Array.IndexOf(_heroes, hero);

    private bool IsInPlace(SceneObject hero)
    {
        var off = hero.Transform.Position - Places[(int)RoleOf(hero)];
        return Math.Abs(off.X) < HalfLane + 2 && Math.Abs(off.Z) < 1.5f;
    }

    private void NoteHits()
    {
        foreach (var bullet in Shooter.Require<FirearmSimulator>().GetSimulationOutput().ShotsFiredThisFrame)
        {
            if (
                bullet is { IsFromPreviousRenderFrame: false, Impacts: [{ ImpactHitbox: { } hitbox } impact, ..] }
                && hitbox.Root?.SceneObject == Runner
            )
            {
                var lead =
                    Runner.Require<NetworkCharacter>().Controller.FixedData.Position - impact.ImpactPositionWorldSpace;
                var tick = (int)MathF.Round(bullet.Shot.FireTime / _session.DeltaTime);
                Hits.Add(new(tick, Math.Abs(lead.X)));
            }
        }
    }

    private void PutInPlace()
    {
        foreach (var hero in _heroes)
        {
            if (!IsInPlace(hero))
            {
                hero.Require<NetworkCharacter>().Controller.SetPosition(Places[(int)RoleOf(hero)]);
            }
        }
    }

    private void Shoot()
    {
        var pace = Runner.Require<CharacterMovement>().GetWorldSpaceVelocity();
        var chest = Runner.Transform.Position + new Vector3(0, 1.3f, 0) + pace * HandsDelay;
        var isOnTarget = _hands.TurnTowards(Shooter, chest, countsPerDegreeLeft: QuickHand) < 2.5f;
        if (
            isOnTarget
            && _session.SimulationTime > _nextRoundTime
            && IsInPlace(Shooter)
            && IsInPlace(Runner)
            && Runner.Require<HitPoints>() is { IsAliveAndNotDowned: true, IsInvulnerable: false }
            && Math.Abs(pace.X) > 5
        )
        {
            _hands.Tap(Key.Mouse0);
            _nextRoundTime = _session.SimulationTime + SecondsBetweenRounds;
        }
    }

    private void Run()
    {
        if (Runner.Transform.Position.X * _heading > HalfLane)
        {
            _heading = -_heading;
        }

        var goal = Places[(int)DuelRole.Runner] with { X = _heading * (HalfLane + 2) };
        var isFacingIt = _hands.TurnTowards(Runner, goal, isLevel: true, QuickHand) < 15;
        foreach (var key in (ReadOnlySpan<Key>)[Key.W, Key.LeftShift])
        {
            if (isFacingIt)
            {
                _hands.Press(key);
            }
            else
            {
                _hands.Release(key);
            }
        }
    }
}

/// <param name="Outcome">This player's own.</param>
/// <param name="Scores">Everybody's, by role.</param>
public sealed record DuelResult(MatchOutcome Outcome, int[] Scores);
