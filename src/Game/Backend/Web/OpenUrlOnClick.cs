using Engine;
using Engine.Content;
using Engine.Device;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Makes its element a link that opens in the browser.</summary>
public sealed class OpenUrlOnClick : Component, IPressHandler
{
    [Serialized]
    internal string _url = "";

    public void OnPointerClick(PointerEvent pointer) => Application.Current.Window.OpenUrl(_url);
}
