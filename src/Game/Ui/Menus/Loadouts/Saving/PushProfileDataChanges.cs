/*
 * Merges the changes of three profile fields into one stream and saves the whole profile once they
 * have been still for two seconds. A flag, raised on each change and lowered when a save starts,
 * lets disposal save what the delay was still holding back.
 */
using System.Reactive;
using System.Reactive.Disposables;
using System.Reactive.Linq;
using Engine.Async;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Saves the portrait, frame and background of the player's card when he has settled on them, or leaves.</summary>
public sealed class PushProfileDataChanges : IDisposable
{
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(2);

    private readonly PlayerProfileModel _profile;
    private readonly LocalPlayerProfileFacade _profiles;
    private readonly AnalyticsFacade _analyticsFacade;
    private readonly CompositeDisposable _compositeDisposable;
    private bool _isUnsaved;

    public PushProfileDataChanges(
        GlobalModel globalModel,
        LocalPlayerProfileFacade profiles,
        AnalyticsFacade analyticsFacade
    )
    {
        (_profile, _profiles, _analyticsFacade) = (
            globalModel.LocalPlayerProfileModel.Value!,
            profiles,
            analyticsFacade
        );
        var data = _profile.ProfileData;
        // Skipping the first value of each field keeps the stored choice from counting as an edit.
        // The flag is raised ahead of the debounce, so a change is remembered even if the player
        // leaves during the pause.
        var changes = new[] { data.Frame, data.Portrait, data.Background }
            .Select(id => id.Skip(1))
            .Merge()
            .Do(_ => _isUnsaved = true)
            .Select(_ => Unit.Default);
        _compositeDisposable = [changes.Debounce(Pause).Subscribe(_ => Save().Forget())];
    }

    public void Dispose()
    {
        // The delayed save is cancelled before the flag is read, so leaving leads to one save at
        // most.
        _compositeDisposable.Dispose();
        if (_isUnsaved)
        {
            Save().Forget();
        }
    }

    private Task Save()
    {
        // Lowered before the save begins rather than after, so an edit made while it runs is still
        // owed a save.
        _isUnsaved = false;
        _analyticsFacade.WriteLocalPlayerEventAsync("ProfileCustomised", "ProfileData", _profile.ProfileData);
        return _profiles.SaveProfileData(_profile);
    }
}
