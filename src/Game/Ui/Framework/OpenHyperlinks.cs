using Engine.Content;
using Engine.Device;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Opens the web page of a link in a text when it is clicked.</summary>
public sealed class OpenHyperlinks : Component, IPressHandler
{
    [AutoGet]
    internal Text _linkText = null!;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (pointer.Button == PointerButton.Left && _linkText.LinkAt(pointer.Position) is { } address)
        {
            Application.Window.OpenUrl(address);
        }
    }

    protected override void Awake() => _linkText.RaycastTarget = true;
}
