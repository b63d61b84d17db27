using Engine.Input;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.UI;
using Support;

namespace Game.Tests.App;

public sealed class MainMenuTests : IDisposable
{
    private readonly TestGame _game = new();

    private TestCanvas Screen => _game.Screen;

    public void Dispose() => _game.Dispose();

    [Fact]
    public void The_walk_shows_the_players_own_keys_and_his_rounds_and_escape_leads_back_without_asking_to_quit()
    {
        var tour = _game.AwaitMainMenu().Resolve<MenuBackdrop>().Tour;
        var keys = _game.Application.Controls.KeyboardMap.Bindings;
        keys[keys.FindIndex(key => key.ActionId == InputActionId.Action.Reload)] = new(
            InputActionId.Action.Reload,
            Key.J
        );

        Screen.Click("Case the bank");
        _game.Frames.Pass(1.5f);
        Screen.Press(Key.Mouse0);
        _game.Frames.Pass(0.5f);

        var size = tour.Visitor.Firearm.MagazineSize;
        new[] { "W A S D", "J", $"{size - 1}", $"/ {size}" }.ShouldBeSubsetOf(Screen.ShownTexts);
        Screen.ShownTexts.ShouldNotContain("Case the bank");

        Screen.Press(Key.Escape);
        _game.Frames.Pass(1);

        Screen.ShownTexts.ShouldContain("Case the bank");
        (_game.Application.Ui.Focus.TopModal, _game.Application.Input.Mouse.IsLocked).ShouldBe((null, false));
    }

    [Fact]
    public void A_gamepad_alone_leads_into_the_bank_back_and_out_of_the_game()
    {
        _game.AwaitMainMenu();

        Press(GamepadButton.DpadDown, GamepadButton.South, GamepadButton.East);
        new[] { "RT", "Start", "Crouch" }.ShouldBeSubsetOf(Screen.ShownTexts);
        Press(GamepadButton.Start, GamepadButton.East);
        Screen.ShownTexts.ShouldContain("Call it a night?");
        Press(
            GamepadButton.East,
            GamepadButton.DpadDown,
            GamepadButton.DpadDown,
            GamepadButton.DpadRight,
            GamepadButton.South,
            GamepadButton.South
        );

        _game.AwaitExit().ShouldBe(ExitCode.ManualQuit);
    }

    [Theory]
    [InlineData(9, true, 0)]
    [InlineData(10, true, 1)]
    [InlineData(10, false, 2)]
    public void A_rating_is_asked_for_from_a_level_on_and_after_a_success_not_again_for_a_while(
        int level,
        bool succeeds,
        int prompts
    )
    {
        var store = new Store(succeeds);
        var menus = _game.AwaitMainMenu();
        menus.Resolve<GlobalModel>().LocalPlayerProfileModel.Value!.ProfileData.Level.Value = level;
        menus.Resolve<AppReviewFacade>().ShouldShowReviewOnMainMenu().ShouldBeFalse("this build has no store");
        using var sold = menus.BuildChild(
            "Sold",
            builder =>
            {
                builder.RegisterInstance<IReviewManager>(store);
                builder.Register<AppReviewFacade>();
            }
        );
        var presenter = new AppReviewPresenter();
        sold.Inject(presenter);

        _game.Await(presenter.TryShowPopup());
        _game.Await(presenter.TryShowPopup());

        store.Prompts.ShouldBe(prompts);
        sold.Resolve<AppReviewFacade>().DebugSetAvailableIn(TimeSpan.Zero);
        _game.Await(presenter.TryShowPopup()).ShouldBe(level == 10);
    }

    private void Press(params GamepadButton[] buttons)
    {
        foreach (var button in buttons)
        {
            Screen.Press(button);
            _game.Frames.Pass(0.6f);
        }
    }

    private sealed class Store(bool succeeds) : IReviewManager
    {
        public int Prompts { get; private set; }

        public Task<object?> RequestReviewFlow() => Task.FromResult<object?>(++Prompts);

        public Task<bool> LaunchReviewFlow(object reviewInfo) => Task.FromResult(succeeds);
    }
}
