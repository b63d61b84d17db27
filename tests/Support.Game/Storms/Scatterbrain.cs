/*
 * Plays one member of the storm's crew with keys and mouse, one step for each call of Play. What
 * he is at is an iterator, and a count of ticks limits how long he keeps at it; when either runs
 * out, Choose picks the next by chance and by his state in the match. Keys that stay down go
 * through Toggle, which keeps the set of held keys in step with his hands, so that LetGo can
 * release them wherever an errand breaks off. All chance here comes from one Random, so an added
 * draw changes whatever he does afterwards.
 */
using Engine.Input;
using Engine.Time;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using static RadazUvodarIderezi.Scripts.Simulation.InputActionId.Action;

namespace Support;

/// <summary>
/// A player who begins whatever comes to his mind with mouse and keys, fumbles at other keys meanwhile, and lets go of it
/// at any moment.
/// </summary>
internal sealed class Scatterbrain(Storm storm, MatchPlayer player, Random luck)
{
    private static readonly int[] Fumbles =
    [
        Fire,
        Aim,
        Jump,
        Crouch,
        Ability,
        Special,
        Reload,
        SwitchWeapon,
        Sprint,
        Scoreboard,
        InteractLeft,
        InteractRight,
        InteractDown,
    ];

    private const string Settings = "Settings";

    private readonly HashSet<Key> _held = [];
    private IEnumerator<bool>? _errand;
    /// <summary>
    /// Steps left for the errand: with 3 it gets three, and the fourth call of Play begins another.
    /// It starts at 0, so the very first call chooses.
    /// </summary>
    private int _patience;

    public MatchPlayer Player => player;

    private InputFeed Hands => player.Hands;

    /// <summary>One tick of whatever he is at.</summary>
    public void Play()
    {
        // After LetGo the errand is null, which fails here just as a finished iterator does, so
        // the next tick chooses anew.
        if (--_patience >= 0 && _errand?.MoveNext() == true)
        {
            return;
        }

        Begin(Choose(), luck.Next(TickLoop.Rate / 4, 10 * TickLoop.Rate));
    }

    /// <summary>He drops all else for it, and lets nothing keep him from it.</summary>
    public void Insist(Interactable thing) => Begin(Use(thing, fumbles: false), 9 * TickLoop.Rate);

    /// <summary>The match's menu, or the scores, have his keys.</summary>
    public bool IsInMenu => player.IsAtPlay && player.Scope.Resolve<FreezeInput>().IsFrozen;

    /// <summary>Of everything, at once.</summary>
    public void LetGo()
    {
        _errand = null;
        foreach (var key in _held)
        {
            Hands.Release(key);
        }

        _held.Clear();
    }

    private void Begin(IEnumerable<bool> errand, int patience)
    {
        // An iterator runs nothing of its body before the first MoveNext, so the new errand
        // presses its keys only after the old ones are released here.
        LetGo();
        (_errand, _patience) = (errand.GetEnumerator(), patience);
    }

    private IEnumerable<bool> Choose()
    {
        if (IsInMenu)
        {
            return Browse();
        }

        if (player.State == CharacterState.BleedingOut)
        {
            return luck.Next(6) == 0 ? Hold(SkipBleedOut) : Wait();
        }

        if (player.State == CharacterState.Casing && luck.Next(3) == 0)
        {
            return Hold(MaskEquip);
        }

        // Of twenty draws fourteen go to a thing, one each to ability, special and menu, and three
        // to romping. ChooseThing may also move him to the thing; if it finds none that he can
        // stand before, he romps instead.
        return luck.Next(20) switch
        {
            < 14 => storm.ChooseThing(player) is { } thing ? Use(thing, luck.Next(2) == 0) : Romp(),
            14 => Hold(Ability),
            15 => Hold(Special),
            16 => Browse(),
            _ => Romp(),
        };
    }

    private IEnumerable<bool> Wait()
    {
        while (true)
        {
            yield return true;
        }
    }

    private IEnumerable<bool> Hold(int action)
    {
        Press(action);
        while (true)
        {
            Fumble(oneIn: 20);
            yield return true;
        }
    }

    /// <summary>Runs about, looks about and tries all keys.</summary>
    private IEnumerable<bool> Romp()
    {
        Key[] steps = [Key.W, Key.A, Key.S, Key.D];
        while (true)
        {
            if (luck.Next(20) == 0)
            {
                Toggle(steps[luck.Next(steps.Length)]);
            }

            // The upper bounds are exclusive, so this gives -40 to 40 and -8 to 8, and his view
            // drifts to no side in the long run.
            Hands.MoveMouseBy(new(luck.Next(-40, 41), luck.Next(-8, 9)));
            Fumble(oneIn: 8);
            yield return true;
        }
    }

    /// <summary>Looks round in the match's menu, and comes out of it sooner or later.</summary>
    private IEnumerable<bool> Browse()
    {
        while (true)
        {
            if (luck.Next(TickLoop.Rate / 2) == 0)
            {
                Hands.Tap(Key.Escape);
            }
            else if (luck.Next(TickLoop.Rate) == 0 && player.Game.Screen.ShownTexts.Contains(Settings))
            {
                Hands.Click(player.Game.Screen.CenterOf(Settings));
            }

            yield return true;
        }
    }

    /// <summary>Holds the button on something to the end, or lets go of it at any moment.</summary>
    private IEnumerable<bool> Use(Interactable thing, bool fumbles)
    {
        storm.Note(player, $"uses {thing.Name}");
        // For the first 15 ticks TurnTo is not even called, so he only waits. Then he turns for at
        // most 45 more, until it gives 2 or less; for a thing that is gone it gives 0, which ends
        // the loop.
        for (var tick = 0; tick < 60 && (tick < 15 || TurnTo(thing) > 2); tick++)
        {
            yield return true;
        }

        Press(fumbles && luck.Next(4) == 0 ? InteractLeft : InteractUp);
        var whole = (int)((thing.GetInteractionSeconds(0) + 1) * TickLoop.Rate);
        // Replaces what Begin has set, so that time spent on turning does not count. An
        // interaction of 3 seconds gets 4 seconds' worth of ticks; a fumbler gets a random shorter
        // time in half of the cases.
        _patience = !fumbles || luck.Next(2) == 0 ? whole : luck.Next(whole);
        while (thing.HasValidObject())
        {
            if (luck.Next(TickLoop.Rate) == 0)
            {
                // People walk away.
                storm.Approach(player, thing);
            }

            TurnTo(thing);
            if (fumbles)
            {
                Fumble(oneIn: 60);
            }

            yield return true;
        }
    }

    private float TurnTo(Interactable thing) =>
        thing.HasValidObject() ? Hands.TurnTowards(player.Hero, thing.LookSpotForAI) : 0;

    private void Fumble(int oneIn)
    {
        if (luck.Next(oneIn) == 0)
        {
            // If the key is down already, this releases it, even one that Hold or Use has pressed,
            // such as that of Ability.
            Toggle(KeyOf(Fumbles[luck.Next(Fumbles.Length)]));
        }
    }

    private void Press(int action)
    {
        if (!_held.Contains(KeyOf(action)))
        {
            Toggle(KeyOf(action));
        }
    }

    private void Toggle(Key key)
    {
        if (_held.Remove(key))
        {
            Hands.Release(key);
        }
        else
        {
            _held.Add(key);
            Hands.Press(key);
        }
    }

    /// <summary>
    /// Only the first keyboard binding counts, and there must be one. Since keys are held and not
    /// actions, two actions on the same key share one entry in the set.
    /// </summary>
    private Key KeyOf(int action) => (Key)player.Application.Controls.KeyboardMap.BindingsOf(action)[0].Control.Number;
}
