/*
 * Shows the icons of active buffs from a networked array of 16 slots. The authority alone fills
 * and empties slots in AddVisibleBuff and RemoveVisibleBuff; a change leads to
 * OnVisibleBuffsChanged, which compares each slot with _shown and adds or removes entries of the
 * model. The icon itself is not networked but looked up by asset id in the template cache.
 */
using Engine.Net;
using Engine.Reactive;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Simulation.Stats;

// Those of its buffs that have an icon, for the HUD.
public sealed partial class BuffReceiver : IProvideModelOutput<BuffReceiver.Model>
{
    private const int VisibleCapacity = 16;

    private readonly Model _model = new();
    /// <summary>
    /// Has the same index as VisibleBuffData. It keeps the very entry put into the model, so that
    /// it can be taken out once the slot is emptied and no longer says which buff it held.
    /// </summary>
    private readonly BuffSpriteData?[] _shown = new BuffSpriteData?[VisibleCapacity];

    [Networked(nameof(OnVisibleBuffsChanged), Capacity = VisibleCapacity)]
    public partial NetworkArray<NetworkBuffData> VisibleBuffData { get; }

    public Model GetModel() => _model;

    /// <summary>Does something on the authority alone, from which the others learn it.</summary>
    public void AddVisibleBuff(Buff buff)
    {
        if (!HasStateAuthority)
        {
            return;
        }

        // Looks for a free slot: an emptied one is set to default, whose BuffId is 0.
        var slot = FindVisible(default);
        if (slot < 0)
        {
            throw new InvalidOperationException(
                "Number of active HUD visible Buffs exceeds capacity of network array. Updates need to be made to handle additional Buffs visible on the HUD."
            );
        }

        var slots = VisibleBuffData;
        slots[slot] = new(buff.NetworkAssetId.Value, buff.BuffId, buff.GetProgress());
        // 16 * 3 / 4 is 12, so the warning starts at slot 13. As the lowest free slot is taken, 14
        // buffs are visible by then.
        if (slot > VisibleCapacity * 3 / 4)
        {
            _logger.LogWarning(
                "HUD visible Buff capacity has reached greater than 75 percent of networked capacity. The networked capacity should be reviewed."
            );
        }
    }

    /// <inheritdoc cref="AddVisibleBuff"/>
    public void RemoveVisibleBuff(Buff buff)
    {
        // A buff without a slot gives -1, which fails the pattern, so nothing changes.
        if (HasStateAuthority && FindVisible(buff.BuffId) is >= 0 and var slot)
        {
            var slots = VisibleBuffData;
            slots[slot] = default;
        }
    }

    private int FindVisible(uint buffId)
    {
        var slots = VisibleBuffData;
        for (var slot = 0; slot < slots.Length; slot++)
        {
            if (slots[slot].BuffId == buffId)
            {
                return slot;
            }
        }

        return -1;
    }

    private void OnVisibleBuffsChanged()
    {
        var slots = VisibleBuffData;
        for (var slot = 0; slot < slots.Length; slot++)
        {
            var visible = slots[slot];
            if (visible.NetworkAssetId != 0 && _shown[slot] is null)
            {
                _model.BuffSpriteDatas.Add(
                    _shown[slot] = new(visible.BuffId, SpriteOf(new(visible.NetworkAssetId)), visible.Progress)
                );
            }
            else if (visible.NetworkAssetId == 0 && _shown[slot] is { } hidden)
            {
                _model.BuffSpriteDatas.Remove(hidden);
                _shown[slot] = null;
            }
        }
    }

    /// <summary>
    /// Reads the sprite from the cached template and not from the spawned buff, so the asset id in
    /// the slot is enough to find it. Throws if the template is not cached or has no sprite
    /// component.
    /// </summary>
    private Sprite SpriteOf(NetworkAssetId assetId)
    {
        if (!_buffTemplateCache.TryGetAsset(_assetLookup.GetAssetReference<Buff>(assetId), out var template))
        {
            throw new KeyNotFoundException("Could not find buff template in buff cache");
        }

        return template.GetFirst<HUDSpriteBuffComponent>()?.Sprite
            ?? throw new InvalidOperationException(
                "attempted to add a Buff Sprite from a buff without a HUDSpriteBuffComponent"
            );
    }

    private void ForgetVisibleBuffs()
    {
        // Both are emptied together: a slot still marked in _shown would count as displayed, and
        // its icon would not be added again.
        _model.BuffSpriteDatas.Clear();
        Array.Clear(_shown);
    }

    /// <summary>An entry without an asset is free.</summary>
    public readonly record struct NetworkBuffData(int NetworkAssetId, uint BuffId, float Progress);

    /// <param name="Progress">As it was when the buff came into sight.</param>
    public sealed record BuffSpriteData(uint BuffId, Sprite Sprite, float Progress);

    public sealed class Model
    {
        public ReactiveCollection<BuffSpriteData> BuffSpriteDatas { get; } = [];
    }
}
