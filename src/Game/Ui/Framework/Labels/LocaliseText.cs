using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>A label in the player's language. What it is given before it is injected shows from then on.</summary>
public sealed class LocaliseText : LocaliseComponentBase
{
    [AutoGet]
    internal Text _text = null!;

    [Serialized]
    internal LocalisationKey _localisationKey;

    private ILocaliser? _localiser;
    private LocalisationFacade? _localisationFacade;

    public Text Text => _text;

    public void SetLocalisationKey(LocalisationKey localisationKey)
    {
        _localisationKey = localisationKey;
        _localisationFacade?.Localise(_text, localisationKey);
    }

    public void SetLocaliser(ILocaliser localiser)
    {
        _localiser = localiser;
        _localisationFacade?.Localise(_text, localiser);
    }

    /// <summary>A label that was authored without a key waits for code to give it one, and is blank meanwhile.</summary>
    [Inject]
    private void Inject(LocalisationFacade localisationFacade)
    {
        _localisationFacade = localisationFacade;
        localisationFacade.Localise(
            _text,
            _localiser ?? (_localisationKey.IsValid ? _localisationKey.Localise() : Localiser.Empty)
        );
    }
}
