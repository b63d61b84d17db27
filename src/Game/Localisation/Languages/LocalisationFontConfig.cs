/*
 * Maps a language code to the fonts and text materials that replace others while that language is
 * shown. LocalisationFacade asks for both lists during LoadLanguage and loads what they name. A
 * code without an entry yields false, and the texts then keep their original looks.
 */
using System.Diagnostics.CodeAnalysis;
using Engine.Content;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>The fonts and text materials that take others' places in a language, by its code.</summary>
public sealed class LocalisationFontConfig : DataAsset
{
    [Serialized]
    internal GenericDictionary<string, FontOverride[]> FontOverrides = [];

    [Serialized]
    internal GenericDictionary<string, MaterialOverride[]> MaterialOverrides = [];

    public bool TryGetFontOverrides(string language, [MaybeNullWhen(false)] out FontOverride[] overrides) =>
        FontOverrides.TryGetValue(language, out overrides);

    public bool TryGetMaterialOverrides(string language, [MaybeNullWhen(false)] out MaterialOverride[] overrides) =>
        MaterialOverrides.TryGetValue(language, out overrides);
}

/// <summary>
/// The original is a direct reference, needed only for its name, while the replacement is an
/// AssetReference that LoadLanguage loads when the language is chosen.
/// </summary>
[Serializable]
public sealed record FontOverride(Font OriginalFont, AssetReference<Font> OverrideFont);

[Serializable]
public sealed record MaterialOverride(TextMaterial OriginalMaterial, AssetReference<TextMaterial> OverrideMaterial);
