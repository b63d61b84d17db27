/*
 * Holds the model templates of an attachment, one slot per view, and its icon, which can be read
 * through IHaveIconSprite without knowing the kind of asset.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class AttachmentRenderAssets : NamedAsset, IHaveIconSprite
{
    [Serialized]
    internal ViewSelector<AttachmentRenderer> _attachmentSelector;

    [Serialized]
    internal Sprite? _sprite;

    /// <summary>The template of the model for each view.</summary>
    public ViewSelector<AttachmentRenderer> AttachmentSelector => _attachmentSelector;

    public Sprite? IconSprite => _sprite;
}
