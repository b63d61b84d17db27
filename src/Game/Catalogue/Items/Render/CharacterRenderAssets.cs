/*
 * Holds the figure templates of a character, one slot per view, and its icon.
 * CharacterLoadoutAssetsFactory reaches it through CharacterAssets and returns it together with
 * the chosen skin.
 */
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Content;

public sealed class CharacterRenderAssets : NamedAsset, IHaveIconSprite
{
    [Serialized]
    internal ViewSelector<CharacterRenderer> _characterRendererSelector;

    [Serialized]
    internal Sprite? _iconSprite;

    /// <summary>The template of the figure for each view.</summary>
    public ViewSelector<CharacterRenderer> RendererSelector => _characterRendererSelector;

    public Sprite? IconSprite => _iconSprite;
}
