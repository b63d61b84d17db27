/*
 * Slides a firearm slot between holster and hand: IsInHand names the goal, Update moves _drawn
 * towards it at a steady rate, and Show turns that progress into position, scale and opacity.
 */
using Engine.Content;
using Engine.Mathematics;
using Engine.Tweening;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Moves a slot's counters between their large place in hand and their small one in the holster.</summary>
public sealed class FirearmSlotView : UiComponent
{
    [AutoGet]
    internal CanvasGroup _group = null!;

    [Serialized]
    internal Vector2 _holsteredPosition;

    [Serialized]
    internal float _holsteredScale = 0.45f;

    [Serialized]
    internal float _holsteredAlpha = 0.7f;

    [Serialized]
    internal float _swapSeconds = 0.16f;

    private float _drawn;

    public bool IsInHand { get; set; }

    protected override void OnEnable() => Show(IsInHand ? 1 : 0);

    protected override void Update()
    {
        var target = IsInHand ? 1 : 0;
        if (_drawn != target)
        {
            // A full swap takes _swapSeconds: at 0.16, a frame of 0.04 seconds covers a quarter of
            // the way. _drawn is kept uneased, so a change midway turns back from where the slot
            // is.
            Show(Scalars.MoveTowards(_drawn, target, Clock.DeltaTime / _swapSeconds));
        }
    }

    private void Show(float drawn)
    {
        _drawn = drawn;
        var eased = Ease.InOutQuad.At(drawn);
        // In hand the offset is gone; halfway, with the default values, the scale is 0.725 and the
        // opacity 0.85.
        RectTransform.AnchoredPosition = _holsteredPosition * (1 - eased);
        Transform.LocalScale = new Vector3(float.Lerp(_holsteredScale, 1, eased));
        _group.Alpha = float.Lerp(_holsteredAlpha, 1, eased);
    }
}
