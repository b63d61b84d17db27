using Engine.Content;
using Engine.Mathematics;

namespace Engine.Ui;

/// <summary>Fades, disables or lets the pointer through all that is below it.</summary>
public sealed class CanvasGroup : UiComponent
{
    [field: Serialized]
    public float Alpha
    {
        get;
        set => SetLook(ref field, Scalars.Clamp01(value));
    } = 1;

    /// <summary>If not, neither pointer nor focus finds anything here.</summary>
    [field: Serialized]
    public bool BlocksRaycasts
    {
        get;
        set => SetLook(ref field, value);
    } = true;

    /// <summary>If not, the controls below look and are disabled.</summary>
    [field: Serialized]
    public bool Interactable
    {
        get;
        set
        {
            if (Replace(ref field, value) && IsAwake)
            {
                RefreshControls();
            }
        }
    } = true;

    protected override void OnEnable() => OnSwitched();

    protected override void OnDisable() => OnSwitched();

    private void OnSwitched()
    {
        Repaint();
        if (!Interactable)
        {
            RefreshControls();
        }
    }

    private void RefreshControls() =>
        SceneObject.GetAllInChildren<Selectable>().ForEach(static control => control.RefreshState());
}
