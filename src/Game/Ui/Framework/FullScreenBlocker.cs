using Engine;
using Engine.Content;
using Engine.Scenes;
using Engine.Ui;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>Keeps the player's hands off the screen, or off all but one rectangle. One <see cref="Disable"/> ends it for all.</summary>
public sealed class FullScreenBlocker : Component
{
    [AutoGet]
    internal CanvasGroup _canvasGroup = null!;

    [Serialized]
    internal Image _fullscreenImage = null!;

    /// <summary>The eight cells around a rectangle, row by row from the upper left.</summary>
    [Serialized]
    internal Image[] _wrapperImages = [];

    /// <summary>Holds off keyboard and gamepad while the whole screen is blocked.</summary>
    [AutoGet]
    internal Modal _modal = null!;

    [Serialized]
    internal float _opacity = 1;

    public static bool IsEnabled => Blocking.By.IsAlive();

    private static Block Blocking => Application.Current.Facility<Block>();

    public void Enable() => Switch(isBlocking: true, hasOpening: false);

    /// <summary>Leaves <paramref name="opening"/> within the pointer's reach, where it is now.</summary>
    public void Enable(RectTransform opening)
    {
        Switch(isBlocking: true, hasOpening: true);
        Application.Ui.UpdateCanvases();
        var canvas = SceneObject.RectTransform;
        var whole = canvas.Rect;
        var min = Vector2.Clamp(canvas.ScreenToLocal(opening.ScreenRect.Min), whole.Min, whole.Max);
        var max = Vector2.Clamp(canvas.ScreenToLocal(opening.ScreenRect.Max), whole.Min, whole.Max);
        ReadOnlySpan<float> columns = [0, min.X - whole.Min.X, max.X - whole.Min.X, whole.Size.X];
        ReadOnlySpan<float> rows = [0, whole.Max.Y - max.Y, whole.Max.Y - min.Y, whole.Size.Y];
        foreach (var (index, image) in _wrapperImages.Index())
        {
            var (row, column) = Math.DivRem(index < 4 ? index : index + 1, 3);
            var size = new Vector2(columns[column + 1] - columns[column], rows[row + 1] - rows[row]);
            image.RectTransform.Pin(Anchor.TopLeft, size, new Vector2(columns[column], -rows[row]));
        }
    }

    public void Disable() => Switch(isBlocking: false, hasOpening: false);

    protected override void Awake() => Disable();

    private void Switch(bool isBlocking, bool hasOpening)
    {
        (_canvasGroup.Alpha, _canvasGroup.BlocksRaycasts) = (isBlocking ? _opacity : 0, isBlocking);
        _fullscreenImage.Enabled = _modal.Enabled = isBlocking && !hasOpening;
        Array.ForEach(_wrapperImages, image => image.Enabled = hasOpening);
        Blocking.By = isBlocking ? this : null;
    }

    private sealed class Block
    {
        public FullScreenBlocker? By { get; set; }
    }
}
