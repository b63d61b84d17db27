/*
 * Brings trouble upon the crew while the storm rages: Rage calls Fate once before each step, and
 * Fate draws for each kind of mishap. Whoever goes missing gets an entry in the table of absences,
 * and BringBack leads him from there through noticing, waiting and setting out until he plays in a
 * new runner. Calm calls BringBack too, without the waiting. Since one Random serves all of this,
 * the order of the draws is part of what a seed means.
 */
using Engine.Input;
using Engine.Net;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace Support;

// What befalls them: blows, slow machines, cut lines, and the way back.
public sealed partial class Storm
{
    /// <summary>
    /// Found on the screen by its wording. If the game's text changed, Quit would tap Escape again
    /// and again and never click.
    /// </summary>
    private const string Leave = "Leave match";
    private const string DoYouWantToQuit = "Do you want to quit the game?";

    /// <summary>
    /// Holds whoever is on his way out, gone, or not yet back. RageOn and the checks ask it too, so
    /// an entry may go only when he plays again or Restart replaces him.
    /// </summary>
    private readonly Dictionary<Scatterbrain, Absence> _away = [];

    private void Fate()
    {
        // One chance in two seconds' worth of ticks, so it happens every two seconds on average;
        // the other draws work alike.
        if (_luck.Next(2 * TickLoop.Rate) == 0)
        {
            Strike();
        }

        if (_luck.Next(4 * TickLoop.Rate) == 0)
        {
            Supply();
        }

        // ChooseThing comes last because it may move the host and draws from the same luck, which
        // must happen only when the mishap is due.
        if (_luck.Next(15 * TickLoop.Rate) == 0 && Host.IsAtPlay && ChooseThing(Host) is { } thing)
        {
            HaveAllWant(thing);
        }

        if (_luck.Next(8 * TickLoop.Rate) == 0)
        {
            GetOn();
        }

        if (_luck.Next(10 * TickLoop.Rate) == 0)
        {
            // Now and then a machine has something else to do.
            var player = _crew[_luck.Next(_crew.Count)].Player;
            // In two of three cases the frames are back to one tick, otherwise they take 2 to 24.
            // This lasts until the next draw for him, or until Calm.
            player.FrameLength = _luck.Next(3) == 0 ? _luck.Next(2, 25) : 1;
            Note(player, $"has frames of {player.FrameLength} ticks");
        }

        if (_away.Count == 0 && _luck.Next(15 * TickLoop.Rate) == 0)
        {
            SendAway();
        }

        if (_away.Count > 0)
        {
            BringBack(isCalm: false);
        }
    }

    /// <summary>All want the same thing at once.</summary>
    private void HaveAllWant(Interactable thing)
    {
        foreach (var one in _crew.Where(static one => one.Player.IsAtPlay))
        {
            // Each has his own copy of the thing, found by its network id. Whoever does not have
            // it in his runner is passed over.
            if (one.Player.Runner.FindBehaviour<Interactable>(thing.Object.Id) is { } seen)
            {
                Put(one.Player, seen.LookSpotForAI);
                one.Insist(seen);
            }
        }
    }

    private void Strike()
    {
        // Best while he is in the middle of something.
        var victim =
            _crew.Find(one => IsBusy(one.Player) && _luck.Next(2) == 0)?.Player
            ?? _crew[_luck.Next(_crew.Count)].Player;
        var attacker = _crew[_luck.Next(_crew.Count)].Player;
        if (!victim.IsAtPlay || !attacker.IsAtPlay)
        {
            return;
        }

        var isFatal = _luck.Next(3) == 0;
        Note(victim, isFatal ? "is struck down" : "is hit");
        // Where both draws fall on the same player, the blow has no attacker.
        victim.TakeDamage(isFatal ? 600 : 60, victim == attacker ? null : attacker);
    }

    private static bool IsBusy(MatchPlayer player) =>
        player.IsAtPlay
        && (
            player.State
                is CharacterState.TraversingLink
                    or CharacterState.ChargedAbility
                    or CharacterState.CastingAbility
                    or CharacterState.Reviving
            || player.Hero.Get<LootInventory>() is { IsEmpty: false }
        );

    /// <summary>Keys for every lock, lives and abilities, so that there is always something to interrupt.</summary>
    private void Supply()
    {
        var player = _crew[_luck.Next(_crew.Count)].Player;
        if (!player.IsAtPlay)
        {
            return;
        }

        Host.Do(() =>
        {
            var hero = Host.Sees(player);
            hero.Get<PlayerBleedOut>()?.Respawn();
            hero.Get<ClassAbilityCaster>()?.CooldownEndTime = 0;
            if (hero.Get<ObjectiveInventory>() is { } pocket)
            {
                // Gives 1, 2 or 3, since the upper bound is exclusive. An item he has already is
                // not added again.
                var item = (ObjectiveItemType)_luck.Next(1, 4);
                if (!pocket.TryGetObjectiveItem(item, out _))
                {
                    pocket.AddObjectiveItem(item, 1, passedBetweenPlayers: false);
                }
            }

            return true;
        });
    }

    private void SendAway()
    {
        var guests = _crew.FindAll(one => one.Player != Host && one.Player.IsAtPlay);
        if (guests.Count == 0)
        {
            return;
        }

        var one = guests[_luck.Next(guests.Count)];
        // The absence lasts 4 to 24 seconds. His present runner is kept so that BringBack can tell
        // the match he comes back to from the one he is still in.
        var absence = _away[one] = new(Now, _luck.Next(4, 25), one.Player.Runner);
        switch (_luck.Next(5))
        {
            case 0 or 1:
                Note(one.Player, "loses his line");
                one.Player.Line.Cut();
                break;
            case 2 or 3:
                Note(one.Player, "leaves");
                // Only marks him: BringBack does the clicking over the next ticks, and RageOn does
                // not let him play meanwhile. That is why his keys must be released here.
                absence.IsQuitting = true;
                one.LetGo();
                break;
            default:
                Note(one.Player, "crashes");
                one.Player.PullThePlug();
                break;
        }
    }

    /// <summary>By the menu, whatever of it is open.</summary>
    private static void Quit(MatchPlayer player)
    {
        // One step for each call: with the menu closed the first call taps Escape, and a later one
        // finds the button and clicks it.
        if (player.Game.Screen.ShownTexts.Contains(Leave))
        {
            Click(player, Leave);
        }
        else
        {
            player.Hands.Tap(Key.Escape);
        }
    }

    private void Restart(Scatterbrain one, Absence absence)
    {
        var again = _match.Restart(one.Player);
        again.Input = one.Player.Input;
        Note(again, $"starts anew, and was {NameOf(one.Player)}");
        _away.Remove(one);
        // Otherwise Finish would ask for a summary for a player who is no longer in the crew.
        // Follow makes an entry for the new one once he is back.
        _outcomes.Remove(one.Player);
        var next = _crew[_crew.IndexOf(one)] = new(this, again, new(_luck.Next()));
        // The wait begins again with the same length: after a crash at 100 with 10 seconds, he
        // starts anew past 110 and sets out past 120. He has no former runner, as his program is
        // new.
        _away[next] = new(Now, absence.Seconds, null);
    }

    private void BringBack(bool isCalm)
    {
        // Goes through a copy, since Restart and the return remove and add entries on the way.
        foreach (var (one, absence) in _away.ToList())
        {
            var (player, seconds) = (one.Player, Now - absence.Start);
            if (!player.IsRunning)
            {
                if (isCalm || seconds > absence.Seconds)
                {
                    Restart(one, absence);
                }

                continue;
            }

            if (absence.IsQuitting && player.IsAtPlay && (isCalm || _luck.Next(TickLoop.Rate / 2) == 0))
            {
                Quit(player);
            }

            var isAsked = player.Game.Screen.ShownTexts.Contains(GoBack);
            if (!absence.IsNoticed)
            {
                absence.IsNoticed = isAsked;
                // Once he is offered the way back he is out of the match, and must not go on
                // clicking himself out.
                absence.IsQuitting &= !isAsked;
                if (seconds > 15 && !isAsked)
                {
                    Report(
                        $"{NameOf(player)} has not noticed yet: {string.Join(" | ", player.Game.Screen.ShownTexts)}"
                    );
                    // Set although he has not noticed, so that the fault is reported only once and
                    // he can still come back.
                    absence.IsNoticed = true;
                }
            }
            else if (isAsked || (absence.Former is null && player.IsInMenus))
            {
                if (isCalm || seconds > absence.Seconds)
                {
                    one.LetGo();
                    Return(player, absence, isAsked);
                }
            }
            else if (player.IsAtPlay && player.Runner != absence.Former)
            {
                Note(player, "is back");
                Follow(player);
                _away.Remove(one);
            }
        }
    }

    private void Return(MatchPlayer player, Absence absence, bool isAsked)
    {
        // Comes before the offer to go back, so that the question is out of the way before
        // anything else is clicked.
        if (player.Game.Screen.ShownTexts.Contains(DoYouWantToQuit))
        {
            // He has pressed Escape once too often.
            Click(player, "Cancel");
        }
        else if (isAsked)
        {
            // Again and again, since a popup takes nothing while it comes in.
            Click(player, GoBack);
        }
        else if (!absence.HasSetOut)
        {
            player.BeginLaunch();
        }

        // Return is called every tick while the offer is shown. This flag keeps the launch and the
        // note to one time, while the click above is repeated.
        if (!absence.HasSetOut)
        {
            absence.HasSetOut = true;
            Note(player, "sets out");
        }
    }

    /// <summary>
    /// Start is in the match network's time. Former is null for latecomers and for restarted
    /// programs, who may then set out from the menus without being offered a way back.
    /// </summary>
    private sealed record Absence(float Start, float Seconds, NetworkRunner? Former)
    {
        /// <summary>
        /// Latecomers have this set from the beginning, as they have lost nothing that they could
        /// notice.
        /// </summary>
        public bool IsNoticed { get; set; }
        public bool HasSetOut { get; set; }

        /// <summary>He is on his way out through the menu.</summary>
        public bool IsQuitting { get; set; }
    }
}
