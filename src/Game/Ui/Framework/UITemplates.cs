/*
 * Holds references to four button templates and a camera, and has no logic of its own.
 */
using Engine.Content;
using Engine.Rendering;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The templates that popups and previews are put together from.</summary>
public sealed class UITemplates : DataAsset
{
    /// <summary>
    /// The null! only quiets the compiler: a reference left unset in the asset fails where it is
    /// used.
    /// </summary>
    [Serialized]
    internal SmartButton ConfirmButtonTemplate = null!;

    [Serialized]
    internal SmartButton CancelButtonTemplate = null!;

    [Serialized]
    internal SmartButton AuthenticateOptionTemplate = null!;

    [Serialized]
    internal SmartButton SecondaryButtonTemplate = null!;

    [Serialized]
    internal Camera RenderToTextureCamera = null!;
}
