/*
 * Keeps the chosen and the aced skills of one heister as two bit arrays, in which bit n is the
 * skill at position n of the tree's list. Each change goes the same way: the bits are set, then
 * Save shares them with the presets, recounts the points and sends the request. Statuses and
 * points left are streams over this state, so what is bound to them follows by itself.
 * SetSkillPoints has to be called for the points to be right before the first change.
 */
using System.Reactive.Linq;
using Engine.Reactive;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>
/// The skills of one heister while the player chooses them. Each change counts at once, also in all presets that hold him,
/// and is saved.
/// </summary>
public sealed class SkillSelection
{
    private readonly InventoryInstance _heister;
    private readonly SkillFlagsComponent _chosen;
    private readonly SkillTreeAsset _tree;
    private readonly LoadoutPresetsModel _presets;
    private readonly PlayFabInventoryFacade _inventory;
    private readonly ReactiveProperty<int> _points;

    public SkillSelection(
        InventoryInstance heister,
        SkillFlagsComponent chosen,
        SkillTreeAsset tree,
        GlobalModel globalModel,
        PlayFabInventoryFacade inventory
    )
    {
        (_heister, _chosen, _tree, _inventory) = (heister, chosen, tree, inventory);
        _presets = globalModel.LoadoutPresetsModel;
        // The profile has to be there already. The player's level is the number of points to
        // spend, and it is kept as a property so that a new level can set off a recount.
        _points = globalModel.LocalPlayerProfileModel.Value!.ProfileData.Level;
        Skills = tree.GetSkillList();
    }

    /// <summary>In the order of their bits.</summary>
    public IReadOnlyList<SkillAsset> Skills { get; }

    /// <summary>Placeholders can be looked at.</summary>
    public bool IsLocked => _heister.IsLocked.Value;

    public IObservable<bool> HasAny => _chosen.Skills.Select(_ => _chosen.Skills.GetFirstBlock() != 0);

    public IObservable<int> PointsLeft => _presets.SkillPointsRemaining;

    public SkillCostInfo CostOf(int skill) => _tree.GetSkillCostInfo(Skills[skill]);

    /// <summary>
    /// The values that come in are ignored and serve only as a signal to work the status out
    /// afresh. The points spent are among them because they can open a tier while the bits of this
    /// skill stay as they are.
    /// </summary>
    public IObservable<SkillStatus> StatusOf(int skill) =>
        _chosen.Skills.CombineLatest(_chosen.AcedSkills, _presets.SkillPointsAllocated, (_, _, _) => StatusNow(skill));

    /// <summary>
    /// The first match wins, so aced is asked before selected: an aced skill has both bits. The
    /// first tier is open without conditions. Further down, a skill of the tier before must be
    /// taken and the points spent must reach the tier's cost: with a TierCost of 8 and 7 points
    /// spent, the skill stays Locked.
    /// </summary>
    public SkillStatus StatusNow(int skill) =>
        _chosen.AcedSkills.Get(skill) ? SkillStatus.Aced
        : _chosen.Skills.Get(skill) ? SkillStatus.Selected
        : _tree.GetSkillLocationInfo(Skills[skill]).TierIndex == 0 ? SkillStatus.Unlocked
        : IsAnyTaken(_tree.GetPreviousTierSkills(Skills[skill]))
        && _presets.SkillPointsAllocated.Value >= CostOf(skill).TierCost
            ? SkillStatus.Unlocked
        : SkillStatus.Locked;

    /// <summary>A skill on which the next one rests has to stay.</summary>
    public bool CanRevert(int skill) =>
        _chosen.Skills.Get(skill) && !IsAnyTaken(_tree.GetNextTierSkills(Skills[skill]));

    /// <summary>Counts the points now, and again with each level that the player reaches.</summary>
    public IDisposable SetSkillPoints() => _points.Subscribe(_ => Count());

    /// <summary>
    /// The skill's own bit is set for an aced skill too, since the cost leaves out a skill that has
    /// only the aced bit.
    /// </summary>
    public Task Take(int skill, bool isAced) => Set(skill, isTaken: true, isAced);

    public Task Revert(int skill) => Set(skill, isTaken: false, isAced: false);

    public Task SaveAndResetSkills()
    {
        _chosen.Skills.SetAllFalse();
        _chosen.AcedSkills.SetAllFalse();
        return Save();
    }

    /// <summary>
    /// The tree gives its neighbours as assets, so each is turned back into its position in Skills,
    /// which is its bit. An empty list gives false, so a skill with nothing after it can be given
    /// back.
    /// </summary>
    private bool IsAnyTaken(List<SkillAsset> skills) =>
        skills.Exists(skill => _chosen.Skills.Get(Skills.Index().First(each => each.Item == skill).Index));

    private Task Set(int skill, bool isTaken, bool isAced)
    {
        _chosen.Skills.Set(skill, isTaken);
        _chosen.AcedSkills.Set(skill, isAced);
        return Save();
    }

    /// <summary>A stored selection that costs more than there is counts as none.</summary>
    private int Count()
    {
        var cost = SkillUtils.GetSkillTreeCost(_tree, _chosen.Skills, _chosen.AcedSkills);
        // At level 10, a stored cost of 12 gives 0 points allocated and all 10 remaining, while 12
        // is still returned. Allocated has to be set first, as the remainder is taken from it.
        _presets.SkillPointsAllocated.Value = cost > _points.Value ? 0 : cost;
        _presets.SkillPointsRemaining.Value = _points.Value - _presets.SkillPointsAllocated.Value;
        return cost;
    }

    private async Task Save()
    {
        // Shared before the request is awaited, so that the presets change at once and not with
        // the answer.
        _presets.ShareSkills(_heister.Config.Id, _chosen);
        // Building the request also updates the points on screen, since Count writes both point
        // properties before it returns the cost.
        var request = new SaveSkillsRequest
        {
            ItemInstanceId = _heister.ItemInstance.ItemInstanceId,
            SkillFlags = _chosen.Skills.GetFirstBlock(),
            AcedSkillFlags = _chosen.AcedSkills.GetFirstBlock(),
            SkillPointsUsed = Count(),
        };
        try
        {
            await _inventory.SaveSkills(request);
        }
        catch
        {
            // He has been fetched anew, without what was refused.
            _presets.ShareSkills(_heister.Config.Id, _chosen);
            // The point properties are the same for all heisters. If another one has come into
            // view while the request ran, a count for this one would overwrite his.
            if (_presets.LastViewedCharacterInventoryInstance.Value == _heister)
            {
                Count();
            }

            // Passed on so that whoever awaits the change learns that it failed.
            throw;
        }
    }
}
