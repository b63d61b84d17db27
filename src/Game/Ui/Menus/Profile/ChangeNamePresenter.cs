/*
 * Starts a name change for the bound profile at a click, where ChangeDisplayNameButton takes the
 * profile from the global model.
 */
using Engine.Content;
using Engine.Injection;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.Kit;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Lets the player give himself another name.</summary>
public sealed class ChangeNamePresenter : ComponentPresenter<PlayerProfileModel>
{
    [AutoGet]
    internal AsyncButton _asyncButton = null!;

    [Inject]
    private LocalPlayerProfileFacade _profiles = null!;

    /// <summary>
    /// The click binding goes back to the caller instead of being tied to the component.
    /// </summary>
    public override IEnumerable<IDisposable> BindInternal(PlayerProfileModel model) =>
        [_asyncButton.BindClick(() => _profiles.ChangeDisplayNameAsync(model))];
}
