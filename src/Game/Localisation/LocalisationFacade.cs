using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using Engine.Reactive;
using Engine.Scenes;
using Engine.Ui;
using Microsoft.Extensions.Logging;

namespace RadazUvodarIderezi.Scripts.Localisation;

/// <summary>Turns keys into the words of the current language, and keeps the texts on the screen in that language.</summary>
public sealed partial class LocalisationFacade(ILogger logger, LocalisationFontConfig fontConfig) : IDisposable
{
    private readonly ReactiveProperty<string?> _currentLanguage = new();
    private readonly Builder _builder = new();
    private readonly Dictionary<Text, BoundText> _texts = [];

    /// <summary>Null until the first values load. It notifies at every load, also of the same language.</summary>
    public IReadOnlyReactiveProperty<string?> CurrentLanguage => _currentLanguage;

    public bool IsLoaded => _currentLanguage.Value is not null;

    /// <summary>How the current language writes numbers and dates.</summary>
    public CultureInfo Culture => _builder.Language.Culture;

    public bool HasText(LocalisationKey key) => _builder.Language.Has(key);

    /// <summary>Writes the text now and whenever the localiser or the language changes, until it is bound again.</summary>
    public void Localise(Text? text, ILocaliser localiser)
    {
        if (!text.IsAlive())
        {
            logger.LogError("Attempting to localise null text");
            return;
        }

        if (!_texts.TryGetValue(text, out var bound))
        {
            bound = _texts[text] = new BoundText(this, text, logger);
            bound.AddTo(text);
        }

        bound.Follow(localiser);
    }

    public void Localise(Text? text, LocalisationKey key) => Localise(text, key.Localise());

    public string Localise(ILocaliser localiser)
    {
        using var render = _builder.BeginRender();
        return localiser.Localise(_builder).ToString();
    }

    public string Localise(DelegateLocaliser.LocaliseDelegate localise) => Localise(Localiser.Create(localise));

    [return: NotNullIfNotNull(nameof(font))]
    public Font? GetFontOverride(Font? font) => _fonts.Find(font) ?? font;

    public bool TryGetMaterialOverride(TextMaterial? material, [NotNullWhen(true)] out TextMaterial? replacement) =>
        (replacement = _materials.Find(material)) is not null;

    public void Dispose()
    {
        _latestRequest++;
        foreach (var bound in _texts.Values.ToArray())
        {
            bound.Dispose();
        }

        _fonts.Dispose();
        _materials.Dispose();
    }
}
