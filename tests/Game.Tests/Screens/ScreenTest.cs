using Content.Ui;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.Screens;

/// <summary>A player in front of a screen, with the services of widgets, popups and menus.</summary>
public abstract class ScreenTest : IDisposable
{
    protected ScreenTest()
    {
        Services = PopupScope.Build(configure: builder =>
        {
            builder.Register<Locator<BackgroundParent>>();
            builder.RegisterPreviews();
        });
        Screen = new TestCanvas(Game);
    }

    protected TestApplication Game { get; } = new();
    protected Scope Services { get; }
    protected TestCanvas Screen { get; }
    protected AsyncPopupUtils Popups => Services.Resolve<AsyncPopupUtils>();
    protected AsyncPopupManager Manager => Services.Resolve<AsyncPopupManager>();

    public void Dispose()
    {
        Services.Dispose();
        Game.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Builds widgets in a column, then wakes and injects them.</summary>
    protected T Show<T>(Func<SceneObject, T> build)
    {
        var root = Containers.Loose();
        var injection = root.Add<SmartInjectionRoot>();
        var built = build(root.Column().Covering(100));
        root.FinishEditing();
        Screen.Root.AddChild(root);
        Services.InjectAll(injection);
        Settle();
        return built;
    }

    /// <summary>Long enough for one thing to go and the next to come.</summary>
    protected void Settle() => Game.Pass(0.6f);

    protected void Choose(string label)
    {
        Settle();
        Screen.Click(label);
        Settle();
    }
}
