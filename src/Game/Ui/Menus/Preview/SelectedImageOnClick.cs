using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Knows whether the pointer went down on the preview and is still held.</summary>
public sealed class SelectedImageOnClick : Component, IPressHandler
{
    public bool Clicked { get; private set; }

    public void OnPointerDown(PointerEvent pointer) => Clicked = true;

    public void OnPointerUp(PointerEvent pointer) => Clicked = false;

    protected override void OnDisable() => Clicked = false;
}
