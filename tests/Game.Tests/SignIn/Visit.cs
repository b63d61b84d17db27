using Backend;
using Content.Ui;
using Engine;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Authentication;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.SignIn;

/// <summary>One run of the client, with its real popups, against real services.</summary>
internal sealed class Visit : IRestartGame, IDisposable
{
    public Visit(TestServices services, string? dataFolder = null, Action<ScopeBuilder>? platform = null)
    {
        Game = new(
            new ApplicationOptions
            {
                RandomSeed = 1,
                Device = new() { DataFolder = dataFolder },
            }
        );
        Backend = services.Serve(Game.Application);
        Scope = AccountScope.Build(
            "en",
            builder =>
            {
                builder.RegisterInstance<ILogger>(Log);
                builder.RegisterInstance<IRestartGame>(this);
                platform?.Invoke(builder);
            }
        );
        Screen = new(Game);
    }

    public TestApplication Game { get; }
    public BackendConnection Backend { get; }
    public Scope Scope { get; }
    public TestCanvas Screen { get; }
    public RecordingLogger Log { get; } = new();
    public string? Restart { get; private set; }
    public AuthFacade Auth => Scope.Resolve<AuthFacade>();
    public string StoredMethod => Game.Application.Preferences.GetText("AuthenticationMethod");

    /// <summary>The sign-in at the start, by a player who presses these buttons as they come.</summary>
    public AuthenticationOutput SignIn(params string[] buttons)
    {
        var login = Auth.EnsureAuthenticated(passive: false);
        Array.ForEach(buttons, Press);
        return Game.Await(login);
    }

    public AuthenticationOutput SignInAsGuest() => SignIn("Play as guest");

    public void ShowAccountPage()
    {
        var page = Containers.Loose().Column().Covering();
        page.AccountPage();
        page.Add<SmartInjectionRoot>();
        page.FinishEditing();
        Scope.Instantiate(page, Screen.Root);
    }

    public void Until(Func<bool> condition) => Game.Await(Frame.Until(condition));

    /// <summary>Waits until the text is shown and has come to rest.</summary>
    public void See(string text)
    {
        Until(() => Screen.ShownTexts.Contains(text));
        Game.Pass(0.5f);
    }

    public void Press(string label)
    {
        See(label);
        Screen.Click(label);
        Game.Pass(0.3f);
    }

    public void RestartGame(string message) => Restart = message;

    public void Dispose()
    {
        Scope.Dispose();
        Game.Dispose();
    }
}
