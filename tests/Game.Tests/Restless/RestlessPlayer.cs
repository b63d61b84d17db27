using Engine;
using Engine.Injection;
using Engine.Input;
using Engine.Time;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.UI;

namespace Game.Tests.Restless;

/// <summary>
/// Somebody who presses whatever can be pressed, often before the last thing is done, and looks round now and then whether
/// the menus still hold together. He also finds his way into matches, and gives them up.
/// </summary>
/// <param name="step">Lets a frame pass, for this game alone or for all who play together.</param>
internal sealed partial class RestlessPlayer(TestGame game, int seed, Action step)
{
    private const int LongestMatch = 25;

    private static readonly Key[] Keys =
    [
        Key.Escape,
        Key.Return,
        Key.Space,
        Key.Tab,
        Key.UpArrow,
        Key.DownArrow,
        Key.LeftArrow,
        Key.RightArrow,
        Key.Alpha1,
        Key.Alpha2,
        Key.Alpha3,
        Key.Alpha4,
        Key.Alpha5,
        Key.Q,
        Key.E,
        Key.R,
        Key.F,
        Key.C,
        Key.L,
    ];

    private static readonly GamepadButton[] Buttons = Enum.GetValues<GamepadButton>();

    private static readonly Vector2[] Sizes = [new(1920, 1080), new(1280, 720), new(960, 540), new(2560, 1080)];

    private readonly Random _dice = new(seed);
    private readonly Dictionary<string, int> _pressed = [];
    private int _pressesInMatch;

    /// <summary>What he types now and then, such as the name of a friend.</summary>
    public string[] Words { get; init; } = ["x", "Ärger 7", "'; --", "名前"];

    public bool HasQuit => Application.ExitCode is not null;

    private Application Application => game.Application;
    private Focus Focus => Application.Ui.Focus;
    private InputFeed Hands => Application.Input.Feed;
    private Scope? Menus => Find<MainMenusLauncher>();
    private Scope? Match => Find<IGlobalStateLauncher<MatchOutput>>();
    private string? Place => Menus?.Resolve<UiGraphRoot>().GraphController.ActiveNode?.Name;

    /// <summary>Until he has pressed so often, or has quit. Gives how often he has.</summary>
    public int Play(int presses)
    {
        var pressed = 0;
        for (; pressed < presses && !HasQuit; pressed++)
        {
            Press();
        }

        LookRound();
        NoteErrors();
        return pressed;
    }

    /// <summary>Does one thing, and does not always wait for what comes of it.</summary>
    public void Press()
    {
        using var visit = Application.Enter();
        if (Match is { } match && ++_pressesInMatch > LongestMatch)
        {
            GiveUp(match);
        }
        else
        {
            Act(_dice.Next(100));
        }

        Pass(_dice.Next(3) == 0 ? 2 : _dice.Next(3, 90));
        NoteErrors();
        if (_dice.Next(4) == 0)
        {
            LookRound();
        }
    }

    private Scope? Find<TLauncher>() =>
        game.Bootstrap is { IsBuilt: true } root
        && root.Container.Resolve<LazyResolver>().TryResolve<TLauncher, Scope>(out var scope)
            ? scope
            : null;

    private void Act(int chance)
    {
        switch (chance)
        {
            case < 64:
                PressSomething();
                break;
            case < 77:
                Tap(Keys[_dice.Next(Keys.Length)]);
                break;
            case < 92:
                Tap(Buttons[_dice.Next(Buttons.Length)]);
                break;
            case < 95:
                var words = Words[_dice.Next(Words.Length)];
                Note($"types {words}");
                Hands.Type(words);
                break;
            case < 97:
                Application.Device.ScreenSize = Sizes[_dice.Next(Sizes.Length)];
                Note($"makes the window {Application.Device.ScreenSize}");
                break;
            case < 99 when Menus is { } menus:
                var language = menus.Resolve<GlobalModel>().SettingsModel.GeneralSettings.LanguageSetting;
                language.Value.Value = _dice.Next(language.Options.Length);
                Note($"speaks {language.Options[language.Value.Value].LanguageCode}");
                break;
            default:
                Note("turns the wheel");
                Hands.TurnWheel(_dice.Next(-3, 4));
                break;
        }
    }

    /// <summary>What he has pressed least, so that he comes to everything.</summary>
    private void PressSomething()
    {
        if (InReach() is not [_, ..] reach)
        {
            return;
        }

        var place = Place;
        var (name, pixel) = reach
            .ConvertAll(each =>
                ($"{place}/{each.Control.Name} '{each.Control.SceneObject.GetInChildren<Text>()?.Value}'", each.Pixel)
            )
            .MinBy(each => _pressed.GetValueOrDefault(each.Item1) + _dice.NextDouble() * 3);
        _pressed[name] = _pressed.GetValueOrDefault(name) + 1;
        Note($"presses {name}");
        Hands.Click(pixel);
        if (_dice.Next(12) == 0)
        {
            Note("and again");
            Hands.Click(pixel);
        }
    }

    private void Tap(Key key)
    {
        Note($"key {key}");
        Hands.Tap(key);
    }

    private void Tap(GamepadButton button)
    {
        Note($"gamepad {button}");
        Hands.Tap(game.Screen.Gamepad, button);
    }

    private void GiveUp(Scope match)
    {
        if (
            match.TryResolve<Locator<MatchMode>>(out var place)
            && place.ToTask(CancellationToken.None) is { IsCompletedSuccessfully: true } mode
        )
        {
            Note("gives the match up");
            _pressesInMatch = 0;
            mode.Result.ForceExitMatch(new QuitMatchException());
        }
    }

    /// <summary>Whatever a click would reach, with the place to click.</summary>
    private List<(Selectable Control, Vector2 Pixel)> InReach()
    {
        Application.Ui.UpdateCanvases();
        return
        [
            .. from control in Focus.Controls
            where Focus.IsInReach(control)
            let pixel = control.RectTransform.ScreenRect.Center
            where Application.Ui.Raycast(pixel)?.SceneObject.IsWithin(control.SceneObject) == true
            select (control, pixel),
        ];
    }

    private void Pass(int frames)
    {
        for (; frames > 0 && !HasQuit; frames--)
        {
            step();
            game.Services.Pass(TimeSpan.FromSeconds(TickLoop.Seconds));
            if (game.Frames.IsWaiting())
            {
                Thread.Sleep(1);
            }
        }
    }
}
