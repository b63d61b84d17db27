/*
 * Starts a change of the local player's name when the button is clicked, with the subscription
 * tied to this component.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Lets the player give himself another name.</summary>
public sealed class ChangeDisplayNameButton : Component
{
    [AutoGet]
    internal AsyncButton _button = null!;

    [Inject]
    private LocalPlayerProfileFacade _localPlayerProfileFacade = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    /// <summary>
    /// The profile is read at the click, not here, so it may arrive after Awake but must be there
    /// by then.
    /// </summary>
    protected override void Awake() =>
        _button
            .BindClick(() =>
                _localPlayerProfileFacade.ChangeDisplayNameAsync(_globalModel.LocalPlayerProfileModel.Value!)
            )
            .AddTo(this);
}
