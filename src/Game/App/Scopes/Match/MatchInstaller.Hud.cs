/*
 * Registers the HUD presenter from a serialized template and resolves it once the scope is built.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    [Serialized]
    internal HUDCharacterPresenter _hudCharacterPresenter = null!;

    partial void RegisterHud(ScopeBuilder builder, Transform scopeTransform) =>
        builder.RegisterSmartInjectedTemplate(_hudCharacterPresenter, scopeTransform);

    /// <summary>
    /// The result is dropped, because the call is made to have the container create the presenter.
    /// </summary>
    partial void StartHud(Scope resolver) => resolver.Resolve<HUDCharacterPresenter>();
}
