using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Tweening;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Loadouts;
using RadazUvodarIderezi.Scripts.UI.Kit;
using RadazUvodarIderezi.Shared.DataTransferObjects;
using RadazUvodarIderezi.Shared.Inventory;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>An item from a safe, as it is in the player's inventory now, and how many copies came.</summary>
public readonly record struct SafeReward(InventoryInstance InventoryInstance, GrantItemsRequestEntry Entry);

/// <summary>A card from a safe. It lies face down until it is turned.</summary>
public sealed class SafeRewardPresenter : ComponentPresenter<SafeReward>
{
    private const float AppearSeconds = 0.35f;
    private const float TurnSeconds = 0.5f;
    private const float Rise = 1.16f;

    [Serialized]
    internal InventoryInstancePresenter _itemPresenter = null!;

    [Serialized]
    internal Text _itemAmountText = null!;

    [Serialized]
    internal SceneObject _cardBack = null!;

    /// <summary>What turns; its parent holds the card's place.</summary>
    [Serialized]
    internal Transform _card = null!;

    /// <summary>Flashes as the card is turned, and stays lit round what is epic or better.</summary>
    [Serialized]
    internal Graphic _glow = null!;

    private InventoryRarity _rarity;

    public override IEnumerable<IDisposable> BindInternal(SafeReward model)
    {
        _rarity = model.InventoryInstance.Config.Rarity;
        _itemAmountText.Value = $"+{model.Entry.Count}";
        _glow.Color = UiColors.Of(_rarity).WithAlpha(0);
        _card.LocalScale = Vector3.One;
        Flip(true);
        return [_itemPresenter.Bind(model.InventoryInstance)];
    }

    /// <summary>Shows the back or the face.</summary>
    public void Flip(bool enable)
    {
        _cardBack.IsActive = enable;
        _itemPresenter.SceneObject.IsActive = !enable;
    }

    /// <summary>Grows out of nothing, face down.</summary>
    public Tween Appear()
    {
        _card.LocalScale = Vector3.Zero;
        return Tween
            .Progress(share => _card.LocalScale = new Vector3(share), AppearSeconds, Ease.OutBack)
            .SetTarget(this);
    }

    /// <summary>Turns the card over, with the note and the flash of its rarity.</summary>
    public Tween TurnOver() =>
        Tween
            .Sequence()
            .Append(
                Tween.Progress(share => _card.LocalScale = new Vector3(1 - share, 1, 1), TurnSeconds / 3, Ease.InCubic)
            )
            .AppendCallback(ShowFace)
            .Append(Tween.Progress(Settle, TurnSeconds, Ease.OutCubic))
            .SetTarget(this);

    private void ShowFace()
    {
        Flip(false);
        Application.UiSounds.Play(
            _rarity switch
            {
                >= InventoryRarity.Epic => UiSound.EpicCard,
                InventoryRarity.Rare => UiSound.RareCard,
                _ => UiSound.CommonCard,
            }
        );
    }

    private void Settle(float share)
    {
        var rise = float.Lerp(Rise, 1, share);
        _card.LocalScale = new Vector3(Math.Min(1, share * 3) * rise, rise, 1);
        _glow.Color = _glow.Color.WithAlpha(float.Lerp(1, _rarity >= InventoryRarity.Epic ? 0.6f : 0, share));
    }
}
