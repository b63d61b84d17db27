/*
 * Registers the popups, the templates they and other UI can resolve, and the canvas for popups,
 * whose parent is this scope's transform. Unlike the camera or the audio source, nothing is
 * resolved here.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class BootstrapScope
{
    [Serialized]
    internal UITemplates _uiTemplates = null!;

    [Serialized]
    internal BuiltInPopups _builtInPopups = null!;

    [Serialized]
    internal Canvas _popupCanvasTemplate = null!;

    partial void RegisterGlobalUI(ScopeBuilder builder)
    {
        builder.RegisterPopups();
        builder.RegisterInstance(_uiTemplates);
        builder.RegisterInstance(_builtInPopups);
        builder.RegisterPopupCanvas(_popupCanvasTemplate, Transform);
    }
}
