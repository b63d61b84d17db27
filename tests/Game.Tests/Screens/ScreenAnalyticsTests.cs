/*
 * Checks that popups and game events of a signed-in game end up at the analytics endpoint. A child
 * scope puts a Recorder in the endpoint's place, the test opens and answers a popup and sends an
 * event, and the recorded bodies are then compared by event name.
 */
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.Screens;

public sealed class ScreenAnalyticsTests
{
    [Fact]
    public void In_the_running_game_a_popup_and_a_game_event_reach_analytics()
    {
        using var game = new TestGame();
        game.Application.Preferences.SetText("AuthenticationMethod", "DeviceId");
        game.Await(game.Global.Resolve<AuthFacade>().EnsureAuthenticated(passive: false));
        game.Global.Resolve<PlayFabTimeFacade>().ForceRefreshServerTime();
        var events = new Recorder();
        // The child scope has its own endpoint, analytics and resolver, so what they send lands in
        // the recorder while the rest still comes from the running game.
        var scope = game.Global.BuildChild(
            "Recorded",
            builder =>
            {
                builder.RegisterInstance(events).As<IAnalyticsEndpoint>();
                builder.Register<AnalyticsFacade>();
                builder.Register<UiGraphGameEventAnalytics>();
                builder.Register<LazyResolver>();
            }
        );
        // Resolved only so that it exists. It has to be there before the popup and the event, or
        // it would miss them.
        scope.Resolve<UiGraphGameEventAnalytics>();

        var answer = scope.Resolve<AsyncPopupUtils>().ShowInputChoicePopup("SUPPORT", default, default, "YES", "NO");
        game.Until(() =>
            game.Application.Popups.Current is { PopupName: nameof(AsyncBaseInputFieldUIPopup), IsVisible: true }
        );
        game.Screen.Click("No");
        game.Await(answer);
        game.Application.Views.Send("Back");
        // The launcher is announced only after the popup and the event are over, and the three
        // bodies must still arrive.
        scope.Resolve<LazyResolver>().NotifyStateLoaded<GlobalLauncher>(scope);
        game.Until(() => events.Bodies.Count == 3);

        events.Bodies["GameEventMessage"]["SourceName"].ShouldBe("null");
        events.Bodies["PopupDisplayed"]["PopupName"].ShouldBe(nameof(AsyncBaseInputFieldUIPopup));
        events.Bodies["PopupComplete"]["Input"].ShouldBeOfType<string>().ShouldContain("SUPPORT");
        // "No" counts as an answer too, so the result has an output.
        events.Bodies["PopupComplete"]["Result"].ShouldBeOfType<string>().ShouldContain("\"HasOutput\":true");
    }

    private sealed class Recorder : IAnalyticsEndpoint
    {
        /// <summary>
        /// Keyed by event name: a repeated event replaces the earlier one, so a count of 3 means
        /// three different names.
        /// </summary>
        public Dictionary<string, Dictionary<string, object?>> Bodies { get; } = [];

        public Task WriteLocalPlayerEvent(string eventName, DateTime timestamp, Dictionary<string, object?> body)
        {
            // Copied, so that later changes to the caller's dictionary do not reach the record.
            Bodies[eventName] = new(body);
            return Task.CompletedTask;
        }

        public Task WriteTitleEvent(string eventName, DateTime timestamp, Dictionary<string, object?> body) =>
            Task.CompletedTask;
    }
}
