using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Serialization;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>How much a sight magnifies; nothing for other fittings.</summary>
public sealed class ZoomStatModifierPresenter : ComponentPresenter<ShortId>
{
    [Serialized]
    internal Text _zoomMultiplierText = null!;

    [Inject]
    private ILogger _logger = null!;

    [Inject]
    private AssetCache<AttachmentStatsAsset> _attachmentStatsAssetCache = null!;

    [Inject]
    private LocalisationFacade _localisation = null!;

    public override IEnumerable<IDisposable> BindInternal(ShortId model)
    {
        float? zoom = null;
        if (_attachmentStatsAssetCache.TryGetAsset(model, out var stats))
        {
            var changes = stats.FirearmStatsModifiers._statModifierConfigs;
            var index = Array.FindIndex(changes, change => change.GetFieldName().Contains("ZoomMultiplier"));
            zoom = index < 0 ? null : 2 * changes[index].GetAbsoluteDelta();
        }
        else
        {
            _logger.LogError("No stats in cache for the viewed entry id: {0}", model);
        }

        _zoomMultiplierText.SceneObject.IsActive = zoom is not null;
        if (zoom is { } times)
        {
            _localisation.Localise(_zoomMultiplierText, "SIGHT_MULTIPLIER".LocaliseFormat(times));
        }

        return [];
    }
}
