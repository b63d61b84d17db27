using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.Progression;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Utils;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>Says which district a part of the map is.</summary>
public sealed class StaticDistrictBinder : GetComponentsBinder<District>
{
    [Serialized]
    internal District _district;

    protected override District GetModel() => _district;
}

public sealed class DistrictNamePresenter : ComponentPresenter<District>
{
    [Serialized]
    internal LocaliseText _nameText = null!;

    public override IEnumerable<IDisposable> BindInternal(District model)
    {
        _nameText.SetLocalisationKey(model.ToString());
        return [];
    }
}

/// <summary>Lights the rim of the district in which the viewed queue lies.</summary>
public sealed class DistrictBorderPresenter : ComponentPresenter<District>
{
    [Serialized]
    internal MeshRenderer _borderRenderer = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    public override IEnumerable<IDisposable> BindInternal(District model) =>
        [_globalModel.ViewedMatchmakingQueue.Subscribe(viewed => _borderRenderer.Enabled = viewed?.District == model)];
}

/// <summary>Shows whether a district is open or next in line, and how much experience is missing to any that is shut.</summary>
public sealed class DistrictUnlockedPresenter : ComponentPresenter<District>
{
    [Serialized]
    internal BoolActivateSceneObjectPresenter _unlockedPresenter = null!;

    [Serialized]
    internal LocaliseText? _xpRequiredText;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    public override IEnumerable<IDisposable> BindInternal(District model)
    {
        var track = _progressionTrackFacade.Primary;
        var changes = track.GetDistrictUnlockedObservable(model).ToTuple(track.ProgressionState);
        yield return changes.Subscribe(state => ShowMissing(track, model, state.Item1));
        yield return _unlockedPresenter.Bind(
            changes.Select(state =>
                state.Item1 || track.Config.GetVisibleDistrictsForLevel(state.Item2.Level).Contains(model)
            )
        );
    }

    private void ShowMissing(ProgressionTrackComponent track, District district, bool isOpen)
    {
        if (_xpRequiredText is null)
        {
            return;
        }

        if (
            track.Config.TryGetRewardIndex(district, out var reward)
            && track.Config.TryGetRewardUnlockLevelTierIndex(reward, out var place)
        )
        {
            var missing = track.GetXpRequiredForLevel(place.LevelIndex);
            _xpRequiredText.SceneObject.IsActive = !isOpen && missing > 0;
            _xpRequiredText.SetLocaliser("XP_REQUIRED".LocaliseFormat(missing));
        }
        else
        {
            _xpRequiredText.SceneObject.IsActive = !isOpen;
            _xpRequiredText.SetLocalisationKey("COMING_SOON");
        }
    }
}

/// <summary>Tells apart the districts where the crew can work by now.</summary>
public sealed class DistrictOpenPresenter : ComponentPresenter<District>
{
    [Serialized]
    internal BoolActivateSceneObjectPresenter _openPresenter = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    public override IEnumerable<IDisposable> BindInternal(District model) =>
        [_openPresenter.Bind(_progressionTrackFacade.Primary.GetDistrictUnlockedObservable(model))];
}

/// <summary>Says what opens the next district, and nothing once all are open.</summary>
public sealed class NextDistrictPresenter : Component
{
    [AutoGet]
    internal LocaliseText _text = null!;

    [Inject]
    private ProgressionTrackFacade _progressionTrackFacade = null!;

    protected override void Start()
    {
        var track = _progressionTrackFacade.Primary;
        var districts = track.Config.GetVisibleDistrictsForLevel(int.MaxValue);
        Observable
            .CombineLatest(districts.Select(track.GetDistrictUnlockedObservable))
            .CombineLatest(track.ProgressionState, (areOpen, _) => areOpen.IndexOf(false))
            .Subscribe(next => Show(track, next < 0 ? District.None : districts[next]))
            .AddTo(this);
    }

    private void Show(ProgressionTrackComponent track, District next)
    {
        _text.SceneObject.IsActive =
            track.Config.TryGetRewardIndex(next, out var reward)
            & track.Config.TryGetRewardUnlockLevelTierIndex(reward, out var place);
        var (name, missing) = (new LocalisationKey(next.ToString()), track.GetXpRequiredForLevel(place.LevelIndex));
        _text.SetLocaliser(
            missing > 0 ? "MAP_NEXT_DISTRICT".LocaliseFormat(missing, name) : "MAP_DISTRICT_WAITS".LocaliseFormat(name)
        );
    }
}

/// <summary>Where an item can be won, if not everywhere.</summary>
public sealed class DistrictAvailabilityPresenter : ComponentPresenter<InventoryConfig>
{
    [Serialized]
    internal LocaliseText _districtAvailabilityText = null!;

    public override IEnumerable<IDisposable> BindInternal(InventoryConfig model)
    {
        _districtAvailabilityText.SceneObject.IsActive = model.MinimumDistrict != District.None;
        _districtAvailabilityText.SetLocaliser(
            "DISTRICT_HINT".LocaliseFormat(new LocalisationKey(model.MinimumDistrict.ToString()))
        );
        return [];
    }
}

/// <summary>Passes a queue's district on to its neighbours.</summary>
public sealed class QueueDistrictPresenter : ComponentPresenter<MatchmakingQueueCatalogue.Entry>
{
    public override IEnumerable<IDisposable> BindInternal(MatchmakingQueueCatalogue.Entry model) =>
        [GetComponentsBinder<District>.BindComponents(SceneObject, model.District, includeChildren: false)];
}
