using System.Diagnostics;
using System.Text.RegularExpressions;
using Engine.Injection;
using Engine.Input;
using Engine.Time;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Utils;

namespace Game.Tests.Restless;

internal sealed partial class RestlessPlayer
{
    private const float RestSeconds = 0.7f;
    private const float LongestWait = 25;
    private const int StepsHome = 30;

    /// <summary>What is logged as an error because the game ends or begins anew by it, or the player is told of it.</summary>
    private static readonly string[] Expected =
    [
        "ForceRestartException",
        "The player has logged out",
        "UserCancelled",
        "ConnectionError",
    ];

    private readonly List<string> _deeds = [];

    /// <summary>What no player should see, with what he had done before.</summary>
    public List<string> Faults { get; } = [];

    private void LookRound()
    {
        using var visit = Application.Enter();
        if (Match is not null || !ComesToRest() || Menus is not { } menus)
        {
            return;
        }

        CheckBelongings(menus);
        CheckTexts();
        CheckPopups();
        CheckFocus();
        if (_dice.Next(4) == 0)
        {
            GoHome();
        }
    }

    /// <summary>The game's time counts only while nobody has to answer, since a busy machine takes its own.</summary>
    private bool ComesToRest()
    {
        var start = Stopwatch.GetTimestamp();
        for (var (rest, waited) = (0f, 0f); rest < RestSeconds; )
        {
            if (HasQuit)
            {
                return false;
            }

            Pass(1);
            var unrest = FindUnrest();
            rest = unrest is null ? rest + TickLoop.Seconds : 0;
            waited += game.Frames.IsWaiting() ? 0 : TickLoop.Seconds;
            if (waited > LongestWait / 5)
            {
                // Regions are pinged in real time.
                Thread.Sleep(2);
            }

            var elapsed = Stopwatch.GetElapsedTime(start);
            if (elapsed > Machine.Patience || (waited > LongestWait && elapsed > Machine.Patience / 4))
            {
                Fault($"There is no end to {unrest}");
                return false;
            }
        }

        return true;
    }

    private string? FindUnrest()
    {
        if (game.Frames.IsWaiting())
        {
            return "calls";
        }

        if (Match is not null)
        {
            return null;
        }

        if (Menus is null && Focus.TopModal is null)
        {
            return "loading";
        }

        if (FullScreenBlocker.IsEnabled)
        {
            return "an animation that holds everything up";
        }

        foreach (var item in Application.Ui.DrawList.Items)
        {
            if (
                item.Opacity > 0
                && item.Graphic.SceneObject.GetInParents<Spinner>() is { } spinner
                && Focus.TopModal?.Admits(spinner.SceneObject) != false
            )
            {
                return $"the waiting of {spinner.SceneObject.Parent?.Parent?.Name}";
            }
        }

        return null;
    }

    private void CheckBelongings(Scope menus)
    {
        var model = menus.Resolve<GlobalModel>();
        if (model.LocalPlayerProfileModel.Value?.Entity.Id is not { } account)
        {
            return;
        }

        var (money, items) = game.Services.Inside(
            account,
            call =>
                (
                    Enum.GetNames<CurrencyCode>().Select(code => $"{code} {call.Player.Balances[code]}").ToList(),
                    call.Player.Items.All()
                        .Select(item => $"{item.ItemId} {item.ItemInstanceId} {item.RemainingUses ?? 0}")
                        .ToList()
                )
        );
        Compare(
            money,
            Enum.GetNames<CurrencyCode>().Select(code => $"{code} {model.PlayerCurrencyModel.GetBalance(code).Value}")
        );
        Compare(
            items,
            menus
                .Resolve<PlayFabInventoryFacade>()
                .AllInstances.Where(item => !item.IsLocked.Value)
                .Select(item => $"{item.Config.Id.Value} {item.ItemInstance.ItemInstanceId} {item.RemainingUses.Value}")
        );

        void Compare(List<string> held, IEnumerable<string> shown)
        {
            var seen = shown.ToList();
            if (seen.Except(held).Concat(held.Except(seen)).ToList() is [_, ..] different)
            {
                Fault($"Menus and services differ in {string.Join(", ", different)}");
            }
        }
    }

    private void CheckTexts()
    {
        var language = Application.Ui.Language;
        foreach (var text in game.Screen.ShownTexts)
        {
            if (Unwritten().IsMatch(text) || NumberOfAnotherLanguage(language).IsMatch(text))
            {
                Fault($"In {language} he reads '{text}'");
            }
        }
    }

    private void CheckPopups()
    {
        var shown = Application.Scenes.FindAll<Popup>().FindAll(popup => popup.IsVisible);
        if (shown.Count > 1)
        {
            Fault($"Popups lie over each other: {string.Join(", ", shown.Select(popup => popup.PopupName))}");
        }
    }

    /// <summary>Whoever has only a gamepad needs a place to go on from.</summary>
    private void CheckFocus()
    {
        if (!Focus.TakesKeys || Application.Input.LastDevice != InputDevice.Gamepad || Focus.Selected is not null)
        {
            return;
        }

        Tap(GamepadButton.DpadDown);
        Pass(4);
        if (Focus.Selected is null && InReach().Exists(each => each.Control.IsFocusable))
        {
            Fault("A gamepad reaches nothing");
        }
    }

    private void GoHome()
    {
        Note("goes home");
        var (menus, hasGamepad) = (Menus, _dice.Next(2) == 0);
        for (var steps = 0; Place is not ("MainMenu" or "TeamSelect") || Focus.TopModal is not null; steps++)
        {
            if (HasQuit || Menus != menus)
            {
                return;
            }

            if (steps == StepsHome)
            {
                Fault("There is no way home");
                return;
            }

            if (steps > StepsHome / 2 && steps % 2 == 0)
            {
                // What has no way back has a way on.
                PressSomething();
            }
            else if (hasGamepad)
            {
                Tap(GamepadButton.East);
            }
            else
            {
                Tap(Key.Escape);
            }

            Pass(4);
            if (!ComesToRest())
            {
                return;
            }
        }
    }

    private void NoteErrors()
    {
        foreach (var error in game.Frames.TakeErrors())
        {
            if (!Array.Exists(Expected, error.Contains))
            {
                Fault(error);
            }
        }
    }

    private void Note(string deed) => _deeds.Add(deed);

    private void Fault(string what) =>
        Faults.Add(
            $"{what}\n  at {Place}, where he read: {string.Join(" | ", game.Screen.ShownTexts)}\n"
                + $"  after: {string.Join("; ", _deeds.TakeLast(15))}"
        );

    /// <summary>A key without a text, an argument that was not put in, or no number.</summary>
    [GeneratedRegex(@"^[A-Z][A-Z0-9]*(_[A-Z0-9]+)+$|\{\d|NaN|∞|^…$")]
    private static partial Regex Unwritten();

    private static Regex NumberOfAnotherLanguage(string language) =>
        new(
            language switch
            {
                "en" or "zh" or "ja" or "ko" => @"^\d{1,3}([.\u00a0\u202f]\d{3})+$",
                "de" or "es" or "pt" => @"^\d{1,3}([,\u00a0\u202f]\d{3})+$",
                _ => @"^\d{1,3}([.,]\d{3})+$",
            }
        );
}
