using Engine.Input;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.Match;

namespace Support;

/// <summary>
/// A match in which everything happens at the wrong moment: all play at once and finish nothing, and are struck down, cut off
/// and sent home meanwhile. After a calm it tells what should never be. The same seed brings the same storm.
/// </summary>
public sealed partial class Storm
{
    private const string GoBack = "Go back";

    private readonly TestMatch _match;
    private readonly Random _luck;
    private readonly List<Scatterbrain> _crew = [];
    private readonly List<string> _diary = [];
    private readonly Dictionary<MatchPlayer, object?> _outcomes = [];
    private readonly Dictionary<string, int> _tried = [];
    private NetworkId _lastThing;
    private bool _isHostGone;

    public enum Ending
    {
        TimeIsUp,
        AllFall,
        HostLeaves,
        GetAway,

        /// <summary>His program is gone for good.</summary>
        HostCrashes,
    }

    /// <summary>Whoever has not launched yet comes late.</summary>
    public Storm(TestMatch match, int seed)
    {
        (_match, _luck) = (match, new(seed));
        _story = match.Mode.MatchModeCategory == MatchModeCategory.Heist ? StoryWalk.Amid(match) : null;
        _wealth = CountWealth();
        HurryMachines();
        _crew = match
            .Players.Where(static player => player.IsRunning)
            .Select(player => new Scatterbrain(this, player, new(_luck.Next())))
            .ToList();
        foreach (var one in _crew)
        {
            if (one.Player.IsLaunched)
            {
                Follow(one.Player);
            }
            else
            {
                _away[one] = new(Now, _luck.Next(2, 40), null) { IsNoticed = true };
            }
        }
    }

    /// <summary>What should never be, with the moment at which it was seen.</summary>
    public List<string> Faults { get; } = [];

    /// <summary>Whatever has happened.</summary>
    public IReadOnlyList<string> Diary => _diary;

    /// <summary>Hears of it at once.</summary>
    public Action<string> Listener { get; init; } = static _ => { };

    private MatchPlayer Host => _match.Host;

    private IEnumerable<MatchPlayer> Players => _crew.Select(static one => one.Player);

    private float Now => (float)_match.Network.Time;

    private bool IsOver => _isHostGone || !Host.IsLaunched || _match.Mode.CurrentState > MatchMode.State.InProgress;

    /// <summary>Lets it rage for so many seconds, or until the match is over.</summary>
    public void Rage(float seconds)
    {
        for (var tick = 0; tick < seconds * TickLoop.Rate && !IsOver; tick++)
        {
            Fate();
            RageOn(1);
        }
    }

    /// <summary>Ends the match while all are still at it, and gives those who were not told how it went.</summary>
    public void Finish(Ending ending)
    {
        if (!IsOver)
        {
            Note($"the match ends: {ending}");
            RememberCash();
            End(ending);
        }

        for (var seconds = 0; seconds < (ending == Ending.GetAway ? 240 : 60) && !_crew.TrueForAll(IsHome); seconds++)
        {
            if (ending == Ending.GetAway && !IsOver && seconds % 4 == 0)
            {
                GetAway();
            }

            RageOn(TickLoop.Rate);
            foreach (var one in _crew)
            {
                Click(one.Player, "OK");
                Click(one.Player, "To the menus");
            }

            if (ending == Ending.AllFall && !IsOver)
            {
                // Whoever has just been hit is spared for a while, unless the next blow is worse.
                _crew
                    .FindAll(static one => one.Player.IsAtPlay)
                    .ForEach(one => one.Player.TakeDamage(1000 * (seconds + 1)));
            }
        }

        _crew.ForEach(static one => one.LetGo());
        foreach (var one in _crew)
        {
            if (!IsHome(one))
            {
                Report(
                    $"{NameOf(one.Player)} does not come home: {string.Join(" | ", one.Player.Game.Screen.ShownTexts)}"
                );
            }
        }

        foreach (var (player, outcome) in _outcomes)
        {
            var wasThere = !_isHostGone && _away.Keys.All(one => one.Player != player);
            if (wasThere && outcome is not MatchSummaryModel)
            {
                Report($"{NameOf(player)} has no summary but {outcome ?? "nothing"}");
            }
        }

        CheckPay();
    }

    /// <summary>Everybody lets go, comes back and stands still; then all is looked at.</summary>
    public void Calm()
    {
        foreach (var one in _crew)
        {
            one.LetGo();
            one.Player.FrameLength = 1;
        }

        // What they have pressed in slow frames is yet to come.
        _match.Pass(1);
        for (var press = 0; press < 10 && _crew.Exists(static one => one.IsInMenu); press++)
        {
            _crew.FindAll(static one => one.IsInMenu).ForEach(static one => one.Player.Hands.Tap(Key.Escape));
            _match.Pass(0.5f);
        }

        var seconds = 0;
        while (_away.Count > 0 && !IsOver && seconds++ < 60)
        {
            BringBack(isCalm: true);
            _match.Pass(1);
            CheckLogs();
        }

        _match.Pass(3);
        CheckLogs();
        foreach (var (one, _) in _away)
        {
            Note(one.Player, $"is away still: {string.Join(" | ", one.Player.Game.Screen.ShownTexts)}");
            one.Player.Game.Frames.Log.TakeLast(20).ToList().ForEach(line => Note($"    {line}"));
        }

        if (IsOver)
        {
            return;
        }

        foreach (var guest in Players.Where(each => each != Host))
        {
            if (!guest.IsAtPlay)
            {
                Report($"{NameOf(guest)} is not back: {string.Join(" | ", guest.Game.Screen.ShownTexts)}");
            }
        }

        NoteDeeds();
        CheckAgreement();
        CheckLoot();
        CheckReflexes();
    }

    internal void Note(MatchPlayer player, string text) => Note($"{NameOf(player)} {text}");

    /// <summary>Something in the level, before which he then stands. Now and then it is what another has just chosen.</summary>
    internal Interactable? ChooseThing(MatchPlayer player)
    {
        var usable = player
            .All<Interactable>()
            .FindAll(each =>
                each._hitboxRoot.Hitboxes.Length > 0 && each is { EnabledLocal: true, CanBeAimedAt: true }
            );
        var fallen = usable.FindAll(each => each._interactableType == InteractableType.Heister);
        var shared = usable.Find(each => each.Object.Id == _lastThing);
        var thing =
            shared is not null && _luck.Next(3) == 0 ? shared
            : fallen.Count > 0 && _luck.Next(3) == 0 ? fallen[_luck.Next(fallen.Count)]
            : ChooseRarest(usable);
        if (thing is null || !Put(player, thing.LookSpotForAI))
        {
            return null;
        }

        _lastThing = thing.Object.Id;
        return thing;
    }

    /// <summary>He goes after somebody who has walked away from under his hands.</summary>
    internal void Approach(MatchPlayer player, Interactable thing)
    {
        if (Vector3.Distance(player.Position, thing.LookSpotForAI) > 2.5f)
        {
            Put(player, thing.LookSpotForAI);
        }
    }

    /// <summary>Of the kind of which the least has been tried, so that everything has its turn.</summary>
    private Interactable? ChooseRarest(List<Interactable> things)
    {
        var kind = things.GroupBy(KindOf).MinBy(kind => (_tried.GetValueOrDefault(kind.Key), _luck.Next()));
        if (kind is null)
        {
            return null;
        }

        _tried[kind.Key] = _tried.GetValueOrDefault(kind.Key) + 1;
        return kind.ElementAt(_luck.Next(kind.Count()));
    }

    private static string KindOf(Interactable thing) =>
        $"{thing._interactableType} {thing.Interactions[0].InteractActionType} "
        + $"{thing.Interactions[0].InteractionFinishedHandlerContainers.FirstOrDefault().Result?.GetType().Name}";

    /// <summary>Where he sees and reaches it; he may be there already.</summary>
    private bool Put(MatchPlayer player, Vector3 point)
    {
        var spots = player.FindGroundBefore(point).Take(6).ToList();
        if (spots.Count > 0 && Vector3.Distance(player.Position, point) > 2)
        {
            Move(player, spots[_luck.Next(spots.Count)]);
        }

        return spots.Count > 0;
    }

    /// <summary>Unless he is on a way of his own.</summary>
    private void Move(MatchPlayer player, Vector3 place)
    {
        var hero = Host.Sees(player);
        if (hero.Require<CharacterStateMachine>().CurrentState != CharacterState.TraversingLink)
        {
            Host.Do(() =>
            {
                hero.Require<NetworkCharacter>().Controller.SetPosition(place);
                return true;
            });
        }
    }

    /// <summary>For endings that come at once. <see cref="Finish"/> brings the others about while all play on.</summary>
    private void End(Ending ending)
    {
        switch (ending)
        {
            case Ending.TimeIsUp:
                var clock = _match.Mode.SceneObject.Require<MatchTimer>();
                clock.CurrentTime = Math.Max(clock.CurrentTime, clock._limit + clock._overtimeSeconds - 2);
                break;
            case Ending.HostLeaves:
                _isHostGone = true;
                Host.Do(() =>
                {
                    _match.Mode.ForceExitMatch(new QuitMatchException());
                    return true;
                });
                break;
            case Ending.HostCrashes:
                _isHostGone = true;
                Host.PullThePlug();
                break;
        }
    }

    /// <summary>Up to the menus, where he is to be told how it went.</summary>
    private void Follow(MatchPlayer player)
    {
        _outcomes[player] = null;
        player.Mode.MatchEnded.Subscribe(
            output => _outcomes[player] = output.MatchSummaryModel,
            exception => _outcomes[player] = exception
        );
    }

    private void RageOn(int ticks)
    {
        for (var tick = 0; tick < ticks; tick++)
        {
            foreach (var one in _crew)
            {
                if (one.Player.IsAtPlay && Host.IsAtPlay && _away.GetValueOrDefault(one) is not { IsQuitting: true })
                {
                    one.Player.Do(() =>
                    {
                        one.Play();
                        return true;
                    });
                }
            }

            _match.Step();
            CheckLogs();
        }
    }

    private static bool IsHome(Scatterbrain one) => !one.Player.IsRunning || one.Player.IsInMenus;

    private static void Click(MatchPlayer player, string button) =>
        player.Do(() =>
        {
            if (player.Game.Screen.ShownTexts.Contains(button))
            {
                player.Game.Screen.Click(button);
            }

            return true;
        });

    private void Report(string fault)
    {
        Note($"FAULT: {fault}");
        Faults.Add(_diary[^1]);
    }

    private void Note(string text)
    {
        _diary.Add($"{Now:0.0} {text}");
        Listener(_diary[^1]);
    }

    private string NameOf(MatchPlayer player) =>
        $"player {_match.Players.Index().First(each => each.Item == player).Index + 1}";
}
