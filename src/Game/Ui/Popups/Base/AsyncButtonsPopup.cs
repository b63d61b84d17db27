using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A dialog whose buttons its caller chooses, and whose output is the index of the one pressed.</summary>
public abstract class AsyncButtonsPopup<TInput> : AsyncUIPopup<TInput, int>
{
    [Serialized]
    internal LocaliseText? _title;

    [Serialized]
    internal LocaliseText? _description;

    [Serialized]
    internal SceneObject _buttonParent = null!;

    [Inject]
    private ObjectPoolRoot _objectPoolRoot = null!;

    /// <summary>Enter presses the first that is a default button, or else the first.</summary>
    protected SmartButton AddButton(SmartButton template, LocalisationKey textKey, Action pressed)
    {
        var releaser = _objectPoolRoot.GetPool(template, inject: true).Acquire();
        Subscriptions.Add(releaser);
        var button = releaser.Instance;
        button.SceneObject.SetParent(_buttonParent, keepWorldPose: false);
        button.Transform.ResetLocal();
        button.SetText(textKey);
        Subscriptions.Add(button.OnClickAsObservable().Subscribe(_ => pressed()));
        _buttonParent.IsActive = true;
        if (Popup.FirstSelected is null || (button.Button.IsDefault && !Popup.FirstSelected.IsDefault))
        {
            Popup.FirstSelected = button.Button;
        }

        // In a row the main button is the last, wherever its caller lists it.
        if (Popup.FirstSelected.IsDefault && _buttonParent.Get<RowLayout>() is not null)
        {
            Popup.FirstSelected.SceneObject.SiblingIndex = int.MaxValue;
        }

        return button;
    }
}
