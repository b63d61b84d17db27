/*
 * Follows the language setting and loads the matching texts. The constructor puts the machine's
 * language into the setting and then subscribes; from there OnChosen checks each index, remembers
 * it and starts Load if the code differs from the one last requested. Loads can overlap, and
 * _requested tells which is the newest.
 */
using Engine.Async;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.PlayerSettings;

/// <summary>Loads the language that the setting names. One that names none, as a new player's, takes the machine's.</summary>
public sealed class LanguageSetter : IDisposable
{
    private readonly DropDownSetting<LanguageDropDownOption> _setting;
    private readonly LocalisationFacade _localisation;
    private readonly LoadingRoot _loadingRoot;
    private readonly IDisposable _subscription;
    /// <summary>
    /// The code last asked for, whether or not it has finished loading; after a failed load, the
    /// one that is still current.
    /// </summary>
    private string? _requested;

    public LanguageSetter(GlobalModel globalModel, LocalisationFacade localisation, LoadingRoot loadingRoot)
    {
        _setting = globalModel.SettingsModel.GeneralSettings.LanguageSetting;
        (_localisation, _loadingRoot) = (localisation, loadingRoot);
        _setting.Value.Value = LanguageChoice.OfThisMachine;
        _subscription = _setting.Value.Subscribe(OnChosen);
    }

    public void Dispose() => _subscription.Dispose();

    private void OnChosen(int index)
    {
        // Writing the replacement calls OnChosen again with a usable index, so this call must stop
        // here.
        if (index != _setting.ValidateValue(index))
        {
            _setting.Value.Value = LanguageChoice.OfThisMachine;
            return;
        }

        LanguageChoice.Remember(index);
        var code = _setting.Options[LanguageChoice.InEffect(index)].LanguageCode;
        if (code != _requested)
        {
            // _requested is set before Load runs, because its exception filter compares against
            // it.
            Load(_requested = code).Forget();
        }
    }

    private async Task Load(string code)
    {
        // Read before the await, since the progress display below itself works under
        // LoadingType.Global.
        var isStarting = _loadingRoot.IsInUse(LoadingType.Global) || _loadingRoot.IsInUse(LoadingType.Authentication);
        try
        {
            await (
                isStarting
                    ? _localisation.LoadLanguage(code)
                    : _loadingRoot.DisplayTaskProgress(
                        "SetLanguage",
                        LoadingType.Global,
                        progress => _localisation.LoadLanguage(code, progress)
                    )
            );
        }
        catch when (_requested == code)
        {
            // Only the newest request gets here; an older one that fails leaves the later choice
            // alone. This comes before the setting is written because OnChosen compares with it.
            _requested = _localisation.CurrentLanguage.Value;
            if (!isStarting)
            {
                // The setting names the language that he reads, so that he can choose the other again.
                _setting.Value.Value = Array.FindIndex(_setting.Options, option => option.LanguageCode == _requested);
            }

            throw;
        }
    }
}
