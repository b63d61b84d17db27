/*
 * Registers the UI graph of the menus from a serialized template, with the scope's own transform
 * as parent, next to a background locator and the previews.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MainMenusScope
{
    [Serialized]
    internal UiGraphRoot _uiGraphRootTemplate = null!;

    partial void RegisterUiGraph(ScopeBuilder builder)
    {
        builder.Register<Locator<BackgroundParent>>();
        builder.RegisterSmartInjectedTemplate(_uiGraphRootTemplate, Transform);
    }

    partial void RegisterPreviews(ScopeBuilder builder) => builder.RegisterPreviews();
}
