using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;
using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Lobby;

/// <summary>What a match costs and pays at one difficulty, what is to be done there, and the safe that can be won.</summary>
public sealed class LevelConfigPresenter : ComponentPresenter<LevelConfig>
{
    private const int MaxSafeCount = 4;
    private const int PvpSafeSpriteIndex = 5;
    private const int UsesOfATrophySafe = 3;

    [Serialized]
    internal LevelObjectiveConfigCollectionPresenter? _levelObjectiveConfigCollectionPresenter;

    [Serialized]
    internal LocaliseText? _contractCostText,
        _cleaningCostText,
        _contractPayoutText,
        _stealthBonusText,
        _vornakAmountText,
        _descriptionText;

    /// <summary>Shown where something is staked.</summary>
    [Serialized]
    internal SceneObject[] _stakeParents = [];

    [Serialized]
    internal LocaliseText _noSafeRewardText = null!;

    [Serialized]
    internal LocaliseText _safeRewardText = null!;

    [Serialized]
    internal Image _safeImage = null!;

    /// <summary>One for each difficulty, and that of contests at 5.</summary>
    [Serialized]
    internal List<Sprite> _safeDifficultySprites = [];

    [Inject]
    private SafeCatalogue _safeCatalogue = null!;

    public override IEnumerable<IDisposable> BindInternal(LevelConfig model)
    {
        _contractCostText?.SetLocaliser(
            model.ContractCost == 0
                ? "MATCH_CONTRACT_FREE".Localise()
                : "MATCH_CONTRACT_COST".LocaliseFormat(model.ContractCost)
        );
        _cleaningCostText?.SetLocaliser("MATCH_CLEANING_COST".LocaliseFormat(model.CleaningCostPerCivilian));
        _contractPayoutText?.SetLocaliser("MATCH_CONTRACT_PAYOUT".LocaliseFormat(model.ContractPayout));
        _stealthBonusText?.SetLocaliser("MATCH_STEALTH_BONUS_PERCENT".LocaliseFormat(model.StealthBonus));
        _vornakAmountText?.SetLocaliser("MATCH_VORNAK_AMOUNT".LocaliseFormat(model.VornakAmount));
        _descriptionText?.SetLocalisationKey(model.DescriptionKey);
        Array.ForEach(_stakeParents, parent => parent.IsActive = model.ContractCost > 0);
        if (model.IsPvp)
        {
            yield return _safeCatalogue
                .AllInstances.ObserveCountChanged(notifyCurrentCount: true)
                .Select(_ => SafesOf(SafeCategory.PVP).FirstOrDefault()?.RemainingUses.AsObservable())
                .Select(shares => shares ?? Observable.Return(0))
                .Switch()
                .Subscribe(_ => SetPvpSafeDetails());
        }
        else
        {
            yield return _safeCatalogue
                .AllInstances.ObserveCountChanged()
                .Subscribe(_ => SetPveSafeDetails(model.Difficulty));
            SetPveSafeDetails(model.Difficulty);
        }

        if (_levelObjectiveConfigCollectionPresenter is not null)
        {
            // What only runs out by itself is nothing to be done.
            LevelConfig.LevelObjectiveConfig[] objectives =
            [
                .. model.LevelObjectives.Where(objective => objective.Config.GameEventTrackerTemplate is not null),
            ];
            yield return _levelObjectiveConfigCollectionPresenter.Bind(objectives);
        }
    }

    private void SetPveSafeDetails(Difficulty difficulty)
    {
        var hasRoom = SafesOf(SafeCategory.PVE).Count() < MaxSafeCount;
        _noSafeRewardText.SceneObject.IsActive = !hasRoom;
        _safeRewardText.SetLocalisationKey("MATCH_SAFE_REWARD_TITLE");
        _safeRewardText.SceneObject.IsActive = hasRoom;
        ShowSafe(hasRoom, (int)difficulty);
    }

    private void SetPvpSafeDetails()
    {
        var safe = SafesOf(SafeCategory.PVP).FirstOrDefault();
        var needed =
            safe is not null && safe.TryGetComponent<MinimumUsesToOpenComponent>(out var uses)
                ? uses.MinimumUses.Value
                : UsesOfATrophySafe;
        var current = safe is null ? 0 : safe.RemainingUses.Value - 1;
        _noSafeRewardText.SceneObject.IsActive = false;
        _safeRewardText.SceneObject.IsActive = true;
        _safeRewardText.SetLocaliser("PVP_SAFE_REWARD_PROGRESS".LocaliseFormat(current, needed));
        ShowSafe(true, PvpSafeSpriteIndex);
    }

    private void ShowSafe(bool isShown, int picture)
    {
        _safeImage.SceneObject.IsActive = isShown;
        _safeImage.Sprite = _safeDifficultySprites.ElementAtOrDefault(picture);
    }

    private IEnumerable<InventoryInstance> SafesOf(SafeCategory category) =>
        _safeCatalogue.AllInstances.Where(safe =>
            safe.Config is SafeInventoryConfig config && config.Category == category
        );
}

/// <summary>One objective of a contract.</summary>
public sealed class LevelObjectiveConfigPresenter : ComponentPresenter<LevelConfig.LevelObjectiveConfig>
{
    [Serialized]
    internal LocaliseText _descriptionText = null!;

    [Serialized]
    internal Image? _objectiveImage;

    public override IEnumerable<IDisposable> BindInternal(LevelConfig.LevelObjectiveConfig model)
    {
        _descriptionText.SetLocalisationKey(LevelObjective.Config.GetDescription(model.Config));
        _objectiveImage?.Sprite = model.Config.ObjectiveIcon;
        return [];
    }
}

public sealed class LevelObjectiveConfigCollectionPresenter
    : CollectionPresenter<LevelConfig.LevelObjectiveConfig, LevelObjectiveConfigPresenter>
{
    public override int Compare(LevelConfig.LevelObjectiveConfig? x, LevelConfig.LevelObjectiveConfig? y) =>
        x!.Order.CompareTo(y!.Order);
}
