using System.Reactive.Linq;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Simulation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Shows a line if nobody next door hears the viewed firearm, with what is fitted and the fitting in view.</summary>
public sealed class UnheardPresenter : Component, IPostInject
{
    [Serialized]
    internal SceneObject _line = null!;

    [Inject]
    private GlobalModel _globalModel = null!;

    [Inject]
    private AssetCache<FirearmStatsAsset> _firearms = null!;

    [Inject]
    private AssetCache<AttachmentStatsAsset> _attachments = null!;

    public void PostInject()
    {
        var presets = _globalModel.LoadoutPresetsModel;
        presets
            .LastViewedFirearmInventoryInstance.CombineLatest(
                presets.LastViewedFirearmEquipFlags,
                presets.ViewedInventoryInstance,
                (firearm, fitted, viewed) => firearm is not null && IsUnheard(firearm.Config, fitted, viewed?.Config)
            )
            .Subscribe(isUnheard => _line.IsActive = isUnheard)
            .AddTo(this);
    }

    private bool IsUnheard(InventoryConfig firearm, AttachmentEquipFlags flags, InventoryConfig? viewed)
    {
        if (!_firearms.TryGetAsset(firearm.Id, out var asset))
        {
            return false;
        }

        var fitted = AttachmentUtils.GetEquippedAttachments(asset.AttachmentStats, flags);
        var (modifiers, _) = AttachmentUtils.StatModifiersFirearmVsFirearm(fitted, []);
        if (viewed is AttachmentInventoryConfig && _attachments.TryGetAsset(viewed.Id, out var attachment))
        {
            (_, modifiers) = AttachmentUtils.StatModifiersFirearmVsAttachment(fitted, attachment);
        }

        var sum = new StatModifierCollection<FirearmStats>();
        sum.AddStatModifiers(modifiers, 1);
        sum.ApplyStats(asset.FirearmStats, out var stats);
        return stats.NoiseLevel < FirearmSimulator.SuppressedNoiseThreshold;
    }
}
