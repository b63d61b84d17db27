/*
 * Ties the four interact buttons on screen to the action types that an Interactor publishes in its
 * model. BindInternal makes one subscription per direction through Follow and returns them as
 * disposables, so whoever binds the presenter decides how long the buttons keep following. Each
 * published action type then sets both the icon and the visibility of its button.
 */
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Shows each of the four interact buttons, with its icon, while it would do something.</summary>
public sealed class InteractionButtonsPresenter : ComponentPresenter<Interactor.Model>
{
    [Serialized]
    internal InteractActionAsset _interactActionAsset = null!;

    [Serialized]
    internal SceneObject _interactUpSceneObject = null!,
        _interactLeftSceneObject = null!,
        _interactRightSceneObject = null!,
        _interactDownSceneObject = null!;

    [Serialized]
    internal Image _interactUpButtonImage = null!,
        _interactLeftButtonImage = null!,
        _interactRightButtonImage = null!,
        _interactDownButtonImage = null!;

    public override IEnumerable<IDisposable> BindInternal(Interactor.Model model) =>
        [
            Follow(model.InteractUpActionType, _interactUpSceneObject, _interactUpButtonImage),
            Follow(model.InteractLeftActionType, _interactLeftSceneObject, _interactLeftButtonImage),
            Follow(model.InteractRightActionType, _interactRightSceneObject, _interactRightButtonImage),
            Follow(model.InteractDownActionType, _interactDownSceneObject, _interactDownButtonImage),
        ];

    private IDisposable Follow(IObservable<InteractActionType> action, SceneObject button, Image icon) =>
        action.Subscribe(type =>
        {
            // The sprite is looked up for None as well, just before the button is hidden, so
            // GetSprite must cope with that value.
            icon.Sprite = _interactActionAsset.GetSprite(type);
            button.IsActive = type != InteractActionType.None;
        });
}
