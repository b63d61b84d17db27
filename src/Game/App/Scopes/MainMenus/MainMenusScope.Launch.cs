/*
 * Registers the launcher of the menus with its view cache and backdrop, and the post-match
 * presentations.
 */
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MainMenusScope
{
    partial void RegisterLauncher(ScopeBuilder builder)
    {
        // Offered by its interfaces too, so a consumer need not name the concrete type.
        builder.Register<MainMenusLauncher>().AsSelfAndInterfaces();
        builder.Register<AssetCache<UiView>>();
        builder.Register<MenuBackdrop>();
    }

    partial void RegisterPostMatch(ScopeBuilder builder) => builder.Register<PostMatchPresentations>();
}
