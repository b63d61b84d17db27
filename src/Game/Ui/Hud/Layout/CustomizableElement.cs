using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A part of the HUD that can be moved, scaled and faded; in the layout editor, the frame that stands for it.</summary>
public sealed class CustomizableElement : UiComponent, IPressHandler
{
    [AutoGet]
    internal CanvasGroup _canvasGroup = null!;

    /// <summary>Only frames can be dragged.</summary>
    [AutoGet]
    internal ClickAndDrag? _clickAndDrag;

    [Serialized]
    internal Image? _image;

    [Serialized]
    internal Sprite? _selectedSprite;

    [Serialized]
    internal Sprite? _unselectedSprite;

    [Serialized]
    internal float _minScale;

    [Serialized]
    internal float _maxScale = 2;

    private HUDCustomizer? _hudCustomizer;

    public Image? Image => _image;

    public bool Editable
    {
        get;
        set
        {
            field = value;
            _clickAndDrag?.IsDraggable = value;
            _image?.Enabled = _image.RaycastTarget = value;
        }
    }

    public float Opacity
    {
        get => _canvasGroup.Alpha;
        set => _canvasGroup.Alpha = value;
    }

    public float Scale => Transform.LocalScale.X;

    public HUDLayoutElement GetSaveData() =>
        new()
        {
            AnchoredPosition = new(
                MathF.Round(RectTransform.AnchoredPosition.X, 1),
                MathF.Round(RectTransform.AnchoredPosition.Y, 1)
            ),
            Anchors = RectTransform.AnchorMax,
            Scale = Scale,
            Opacity = Opacity,
        };

    public void ApplySaveData(in HUDLayoutElement data)
    {
        RectTransform.AnchorMin = RectTransform.AnchorMax = data.Anchors;
        RectTransform.AnchoredPosition = data.AnchoredPosition;
        SetLocalScale(data.Scale);
        Opacity = data.Opacity;
    }

    /// <summary>Where its scale lies between the least, 0, and the most, 1.</summary>
    public float GetNormalizedScale() => (Scale - _minScale) / (_maxScale - _minScale);

    public void SetScale(float normalizedScale)
    {
        SetLocalScale(float.Lerp(_minScale, _maxScale, Scalars.Clamp01(normalizedScale)));
        _clickAndDrag?.SetPositionWithinScreenBounds(Vector2.Zero);
    }

    /// <param name="delta">In pixels.</param>
    public void MovePosition(Vector2 delta)
    {
        RectTransform.AnchoredPosition += delta / RectTransform.Canvas!.ScaleFactor;
        _clickAndDrag?.SetPositionWithinScreenBounds(delta);
    }

    public void SetSelected(bool isSelected) => _image?.Sprite = isSelected ? _selectedSprite : _unselectedSprite;

    void IPressHandler.OnPointerDown(PointerEvent pointer)
    {
        if (Editable)
        {
            _hudCustomizer?.CurrentlySelectedElement = this;
        }
    }

    protected override void Awake() => _hudCustomizer = SceneObject.GetInParents<HUDCustomizer>();

    private void SetLocalScale(float scale)
    {
        // A transform repaints all below it for every value that it is given.
        if (Scale != scale)
        {
            Transform.LocalScale = new Vector3(scale);
        }
    }
}
