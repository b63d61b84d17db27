/*
 * Shows the level from the profile, and the progress towards the next from the primary progression
 * track. The two come from separate sources and update independently; ShowWay redraws the bar and
 * the text from the track's state.
 */
using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>The player's own level as a plain number, and how much of the way to the next is done.</summary>
public sealed class ProfileLevelPresenter : ComponentPresenter<PlayerProfileModel>
{
    [Serialized]
    internal Text _level = null!;

    [Serialized]
    internal FillBar _way = null!;

    /// <summary>The reputation that the player has of what the next level takes.</summary>
    [Serialized]
    internal Text? _reputation;

    [Inject]
    private LocalisationFacade _localisation = null!;

    [Inject]
    private ProgressionTrackCatalogue _tracks = null!;

    public override IEnumerable<IDisposable> BindInternal(PlayerProfileModel model)
    {
        yield return model.ProfileData.Level.Subscribe(level => _level.Value = $"{level}");
        // Without that track only the level number is bound, and the bar and the reputation text
        // are left untouched.
        if (
            _tracks.TryGetInstance(InventoryConfigConstants.PrimaryProgressionTrackId, out var instance)
            && instance.TryGetComponent<ProgressionTrackComponent>(out var track)
        )
        {
            // The language itself is dropped. It is combined in so that a switch of language
            // formats the numbers again.
            yield return track
                .ProgressionState.CombineLatest(_localisation.CurrentLanguage, (state, _) => state)
                .Subscribe(state => ShowWay(track, state));
        }
    }

    private void ShowWay(ProgressionTrackComponent track, ProgressionState state)
    {
        // A level without a model counts as needing 0, which shows a full bar and an empty text.
        var needed = track.TryGetLevelModel(state.Level, out var level) ? level.LevelEntry.XpThreshold : 0;
        // The cast keeps the fraction: 50 of 200 gives 0.25.
        _way.GlideTo(needed > 0 ? (float)state.Xp / needed : 1);
        // In an English culture, 1500 of 2000 reads "1,500 / 2,000".
        _reputation?.Value =
            needed > 0 ? string.Format(_localisation.Culture, "{0:N0} / {1:N0}", state.Xp, needed) : "";
    }
}
