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
    private const float RiseSeconds = 0.4f;
    private const float TurnSeconds = 0.5f;
    private const float Pop = 1.16f;

    /// <summary>How much larger the card is that is being looked at.</summary>
    private const float Risen = 1.3f;

    [Serialized]
    internal InventoryInstancePresenter _itemPresenter = null!;

    [Serialized]
    internal Text _itemAmountText = null!;

    /// <summary>All but the picture; hidden while the details stand beside the card.</summary>
    [Serialized]
    internal SceneObject[] _words = [];

    [Serialized]
    internal SceneObject _cardBack = null!;

    /// <summary>What turns; its parent holds the card's place.</summary>
    [Serialized]
    internal RectTransform _card = null!;

    /// <summary>Flashes as the card is turned, and stays lit round what is epic or better.</summary>
    [Serialized]
    internal Graphic _glow = null!;

    private InventoryRarity _rarity;

    public override IEnumerable<IDisposable> BindInternal(SafeReward model)
    {
        _rarity = model.InventoryInstance.Config.Rarity;
        _itemAmountText.Value = $"+{model.Entry.Count}";
        _glow.Color = UiColors.Of(_rarity).WithAlpha(0);
        Place(Vector2.Zero, 0);
        ShowWords(false);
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

    /// <summary>Takes the card out of its row and turns it over there, with the note and the flash of its rarity.</summary>
    public Sequence TurnOver(Transform spotlight)
    {
        var way = Transform.InverseTransformPoint(spotlight.Position) - Transform.InverseTransformPoint(_card.Position);
        var offset = new Vector2(way.X, way.Y);
        var turning = Tween
            .Sequence()
            .Append(Tween.Progress(share => Place(offset, share), RiseSeconds, Ease.OutCubic))
            .Append(Tween.Progress(share => Scale(1 - share, Risen), TurnSeconds / 3, Ease.InCubic))
            .AppendCallback(ShowFace)
            .Append(Tween.Progress(Settle, TurnSeconds, Ease.OutCubic));
        turning.SetTarget(this);
        return turning;
    }

    /// <summary>Lets the card sink back into its row, face up.</summary>
    public void PutBack()
    {
        ShowWords(true);
        var offset = _card.AnchoredPosition;
        Tween.Progress(share => Place(offset, 1 - share), RiseSeconds, Ease.OutCubic).SetTarget(this);
    }

    private void ShowWords(bool isShown) => Array.ForEach(_words, words => words.IsActive = isShown);

    private void Place(Vector2 offset, float share)
    {
        _card.AnchoredPosition = offset * share;
        Scale(1, float.Lerp(1, Risen, share));
    }

    private void Scale(float width, float size) => _card.LocalScale = new Vector3(width * size, size, 1);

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
        Scale(Math.Min(1, share * 3), Risen * float.Lerp(Pop, 1, share));
        _glow.Color = _glow.Color.WithAlpha(float.Lerp(1, _rarity >= InventoryRarity.Epic ? 0.6f : 0, share));
    }
}

/// <summary>What stands beside the card that is being looked at.</summary>
public sealed class SafeRewardDetailPresenter : ComponentPresenter<SafeReward>
{
    /// <summary>Its name, rarity and level.</summary>
    [Serialized]
    internal InventoryInstancePresenter _itemPresenter = null!;

    [Serialized]
    internal Text _itemAmountText = null!;

    /// <summary>Says what becomes of copies that its levels can no longer take.</summary>
    [Serialized]
    internal SceneObject _spareCopies = null!;

    [Inject]
    private InventoryUpgradeTable _upgrades = null!;

    public override IEnumerable<IDisposable> BindInternal(SafeReward model)
    {
        _itemAmountText.Value = $"x{model.Entry.Count}";
        _spareCopies.IsActive = model.InventoryInstance.IsEnough(_upgrades);
        return [_itemPresenter.Bind(model.InventoryInstance)];
    }
}
