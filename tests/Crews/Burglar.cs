using Content.Levels;
using Engine.Input;
using Engine.Physics;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation;
using Support;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Crews;

/// <summary>
/// A player who robs a house with mouse and keys. He knows the plan and sees what his game shows: he waits for guards to
/// pass, steps back when somebody grows suspicious, and fires at the police before he goes on.
/// </summary>
internal sealed partial class Burglar
{
    private readonly TestMatch _match;
    private readonly LevelPlan _plan;
    private readonly float _startTime;

    internal Burglar(TestMatch match, LevelPlan plan)
    {
        (_match, _plan) = (match, plan);
        Player = match.Host;
        _startTime = Player.Runner.SimulationTime;
        _house = match.Mode.SceneObject.Require<GlobalHeistAlertness>();
        Pulse = new(match);
    }

    /// <summary>Hears of whatever he does, with the minute of the heist.</summary>
    public Action<string> Diary { get; set; } = _ => { };

    public MatchPlayer Player { get; }

    public Pulse Pulse { get; }

    public Film? Film { get; init; }

    public float Seconds => Player.Runner.SimulationTime - _startTime;

    /// <summary>The text key of what the crew is asked to do.</summary>
    public string Asked =>
        Player.Scope.Resolve<LevelObjectiveDirector>().GetModel().CurrentLevelObjective.Value?.Description.Value ?? "";

    public bool IsOver => _match.Mode.CurrentState != MatchMode.State.InProgress;

    private InputFeed Hands => Player.Hands;

    private Vector3 Position => Player.Position;

    public void Note(string text) =>
        Diary($"{(int)Seconds / 60}:{(int)Seconds % 60:00} {text}, at {Position.X:0.0}, {Position.Z:0.0}");

    public Door Door(string name) => Player.All<Door>().Single(door => door.Name == name);

    public bool IsOpen(string door) => Door(door).DoorOpenTime > 0;

    public bool IsHacked(string computer) =>
        Player.All<HackableComputer>().Single(each => each.Name == computer).TotalHackTimeAfterModifiers > 0;

    /// <summary>He has done what he came for, and only has to live until the last call is over.</summary>
    public void AwaitTheEnd()
    {
        _hasWon = true;
        Note("waits for the last call");
        if (!Until(() => IsOver, seconds: 40))
        {
            throw new HeistFailed($"is still asked: {Asked}");
        }

        Note("has won");
    }

    public void Wait(float seconds) => Until(() => false, seconds);

    /// <summary>Stands where he is, and defends himself. Gives false if it has taken too long.</summary>
    public bool Until(Func<bool> condition, float seconds)
    {
        for (var end = Seconds + seconds; !condition(); )
        {
            if (Seconds >= end)
            {
                return false;
            }

            Step();
            Defend();
        }

        return true;
    }

    /// <summary>Keeps his territory free meanwhile.</summary>
    public void KeepWatchUntil(Func<bool> condition, float seconds)
    {
        for (var end = Seconds + seconds; !condition() && Seconds < end; )
        {
            Until(condition, seconds: 1);
            Sweep();
        }
    }

    /// <summary>From now on nobody may see him.</summary>
    /// <param name="before">Somebody who then looks into a barrel, and does not get the idea of running.</param>
    public void PutOnMask(HeistAlertnessIndicator? before = null)
    {
        if (before is not null)
        {
            Aim(() => before.Transform.Position + Chest);
        }

        Player.PutOnMask();
        _crumbs.Clear();
        if (IsUnseen && before is null)
        {
            Draw(isSuppressed: true);
        }

        Note("has his mask on");
    }

    /// <summary>Looks at something and holds the button, again and again until it is done.</summary>
    /// <param name="point">Where it can be touched.</param>
    /// <param name="isDone">What shows that it has worked.</param>
    /// <param name="seconds">How long it takes.</param>
    public void Use(Vector3 point, Func<bool> isDone, float seconds, string what)
    {
        var stand = Position;
        for (var attempt = 0; !isDone(); attempt++)
        {
            // A fight may have led him away.
            if (DistanceTo(stand) > 0.6f)
            {
                GoTo(stand, within: 0.25f);
            }

            if (attempt == 20)
            {
                throw new HeistFailed(
                    $"cannot {what} from {Position}, behind {Obstacle(point)}: {string.Join(" | ", Player.Game.Screen.ShownTexts)}"
                );
            }

            AwaitCalm(seconds);
            if (!Aim(() => point))
            {
                continue;
            }

            using (Holding(InteractUp))
            {
                var end = Seconds + seconds + 0.5f;
                while (!isDone() && Seconds < end && !MustLetGo())
                {
                    Step();
                }
            }

            Step(6);
            if (!isDone())
            {
                StepAside(attempt);
            }
        }

        Note($"did {what}");
    }

    private string Obstacle(Vector3 point)
    {
        var eye = Position + new Vector3(0, 1.6f, 0);
        return Player.Application.Physics.Raycast(eye, point - eye, Vector3.Distance(eye, point), ~0, out var hit)
            ? $"{hit.Collider.SceneObject}"
            : "nothing";
    }

    /// <summary>Turns until the point is in the middle of his view.</summary>
    private bool Aim(Func<Vector3> point)
    {
        for (var tick = 0; tick < 90; tick++)
        {
            if (Hands.TurnTowards(Player.Hero, point()) < 0.3f && tick > 12)
            {
                return true;
            }

            Step();
        }

        return false;
    }

    private void StepAside(int attempt)
    {
        using (Holding(attempt % 2 == 0 ? Key.A : Key.D))
        {
            Step(8 + 4 * (attempt / 2));
        }

        Step(10);
    }

    private void Step(int ticks = 1)
    {
        for (var tick = 0; tick < ticks; tick++)
        {
            _match.Step();
            if (IsOver && !_hasWon)
            {
                throw new HeistFailed($"the match is over, and he is {Player.State}");
            }

            Watch();
        }
    }

    private Hold Holding(int action) =>
        Holding((Key)Player.Application.Controls.KeyboardMap.BindingsOf(action)[0].Control.Number);

    private Hold Holding(Key key) => new(Hands, key);

    /// <summary>A key that is pressed until it is disposed.</summary>
    private readonly struct Hold : IDisposable
    {
        private readonly InputFeed? _hands;
        private readonly Key _key;

        public Hold(InputFeed hands, Key key)
        {
            (_hands, _key) = (hands, key);
            hands.Press(key);
        }

        public void Dispose() => _hands?.Release(_key);
    }
}

/// <summary>The crew has not done what it came for.</summary>
internal sealed class HeistFailed(string message) : Exception(message);
