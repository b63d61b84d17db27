/*
 * Brings pointer and focus together in Show, which remembers the hover, works out the focus afresh
 * and fades the light. Enabling starts dark and listens to focus changes until disabled.
 */
using Engine.Content;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.Kit;

/// <summary>Lights the graphic beside it while the pointer is over the row or the focus within it.</summary>
public sealed class RowHighlight : UiComponent, IHoverHandler
{
    [Serialized]
    internal Graphic _light = null!;

    private bool _isHovered;

    public void OnPointerEnter(PointerEvent pointer) => Show(isHovered: true);

    public void OnPointerExit(PointerEvent pointer) => Show(isHovered: false);

    protected override void OnEnable()
    {
        (_isHovered, _light.RenderedAlpha) = (false, 0);
        Ui.Focus.SelectedChanged += OnSelected;
    }

    protected override void OnDisable() => Ui.Focus.SelectedChanged -= OnSelected;

    /// <summary>
    /// A focus change says nothing about the pointer, so the remembered hover is passed on.
    /// </summary>
    private void OnSelected(Selectable? selected) => Show(_isHovered);

    private void Show(bool isHovered)
    {
        _isHovered = isHovered;
        var hasFocus =
            Ui.Focus is { IsVisible: true, Selected: { } selected } && selected.SceneObject.IsWithin(SceneObject);
        // Either one keeps the row lit: if the pointer leaves while the focus is inside, the
        // target stays 1.
        _light.CrossFadeAlpha(isHovered || hasFocus ? 1 : 0, Motion.AnswerSeconds);
    }
}
