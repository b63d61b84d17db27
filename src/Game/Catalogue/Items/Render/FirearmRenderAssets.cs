/*
 * Holds the model templates and sound banks of a firearm, each chosen by view, and its icon. They
 * sit apart from FirearmAssets, which only refers to them, so how a firearm is carried can be
 * known without loading its models or sounds.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class FirearmRenderAssets : NamedAsset, IHaveIconSprite
{
    [Serialized]
    internal ViewSelector<FirearmRenderer> _firearmRendererSelector;

    [Serialized]
    internal ViewSelector<SoundBankAsset> _soundBankSelector;

    [Serialized]
    internal Sprite? _firearmIcon;

    /// <summary>The template of the model for each view.</summary>
    public ViewSelector<FirearmRenderer> RendererSelector => _firearmRendererSelector;

    public ViewSelector<SoundBankAsset> SoundBankSelector => _soundBankSelector;
    public Sprite? IconSprite => _firearmIcon;
}
