using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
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

    [Inject]
    private ProgressionTrackCatalogue _tracks = null!;

    public override IEnumerable<IDisposable> BindInternal(PlayerProfileModel model)
    {
        yield return model.ProfileData.Level.Subscribe(level => _level.Value = $"{level}");
        if (
            _tracks.TryGetInstance(InventoryConfigConstants.PrimaryProgressionTrackId, out var instance)
            && instance.TryGetComponent<ProgressionTrackComponent>(out var track)
        )
        {
            yield return track.ProgressionState.Subscribe(state => _way.GlideTo(ShareOf(track, state)));
        }
    }

    private static float ShareOf(ProgressionTrackComponent track, ProgressionState state) =>
        track.TryGetLevelModel(state.Level, out var level) ? (float)state.Xp / level.LevelEntry.XpThreshold : 1;
}
