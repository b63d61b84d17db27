/*
 * Builds a dependency scope by handing WidgetScope.Build a callback that adds the popup
 * registrations, the templates, the popup canvas and, last, whatever the caller's configure step
 * registers.
 */
using Content.Baking;
using Engine;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Content.Ui;

/// <summary>The services of widgets and popups, with every popup at hand, for the gallery and for tests.</summary>
internal static class PopupScope
{
    public static Scope Build(string language = "en", Action<ScopeBuilder>? configure = null)
    {
        // Set before the scope is built, and still false after this method returns.
        Application.Current.Device.IsBatchMode = false;
        // Judges an entry by its type argument, without building it: an entry of Canvas is tested
        // as Canvas. Each entry's runtime type must therefore be generic itself. The query runs
        // only when the template list below is filled.
        var popups = Entries.All.Where(entry =>
            entry.GetType().GenericTypeArguments[0].IsAssignableTo(typeof(IBackgroundablePopup))
        );
        return WidgetScope.Build(
            language,
            builder =>
            {
                builder.RegisterPopups();
                builder.Register<LazyResolver>();
                builder.Register<SimpleAnalyticsFacade>();
                builder.RegisterInstance(PopupBasics.Templates.Value);
                builder.RegisterInstance(
                    new BuiltInPopups { _templates = [.. popups.Select(entry => (SceneObject)entry.Root)] }
                );
                builder.RegisterPopupCanvas(PopupBasics.PopupCanvas.Value, parent: null);
                configure?.Invoke(builder);
            }
        );
    }
}
