using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Localisation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>How full the bag is, how full it would be with what he aims at, and what it is worth. An empty bag is not shown.</summary>
public sealed class LootInventoryPresenter : ComponentPresenter<LootInventory.Model>
{
    [Serialized]
    internal SceneObject _panel = null!;

    [Serialized]
    internal Image _encumbranceBarFillImage = null!;

    [Serialized]
    internal Image _encumbrancePreviewBarFillImage = null!;

    [Serialized]
    internal LocaliseText _valueText = null!;

    [Serialized]
    internal float _previewFlashSpeed = 3;

    [Serialized]
    internal float _previewFlashAlpha = 0.1f;

    private Color _basePreviewColor;
    private float _previewTime;

    public override IEnumerable<IDisposable> BindInternal(LootInventory.Model model) =>
        [
            model.NormalizedEncumbrance.Subscribe(fill => _encumbranceBarFillImage.FillAmount = fill),
            model.NormalizedEncumbrancePreview.Subscribe(fill =>
                (_encumbrancePreviewBarFillImage.FillAmount, _panel.IsActive) = (fill, fill > 0)
            ),
            model.LootCarriedInThousands.Subscribe(value =>
                _valueText.SetLocaliser("LOOT_VALUE".LocaliseFormat(value * 1000))
            ),
        ];

    protected override void Awake() => _basePreviewColor = _encumbrancePreviewBarFillImage.Color;

    protected override void Update()
    {
        if (_encumbrancePreviewBarFillImage.FillAmount <= _encumbranceBarFillImage.FillAmount)
        {
            _previewTime = 0;
            return;
        }

        _encumbrancePreviewBarFillImage.Color = Color.Lerp(
            _basePreviewColor.WithAlpha(_previewFlashAlpha),
            _basePreviewColor,
            MathF.Abs(MathF.Sin(_previewTime * _previewFlashSpeed))
        );
        _previewTime += Clock.DeltaTime;
    }
}
