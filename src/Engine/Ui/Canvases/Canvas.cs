using Engine.Content;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;

namespace Engine.Ui;

public enum CanvasSpace
{
    /// <summary>Fills the screen, scaled so that the reference size always fits.</summary>
    Screen,

    /// <summary>Stands where its transform is, as its camera sees it. Nothing of the scene hides it.</summary>
    World,
}

/// <summary>
/// Shows the rectangles below it, in the order of the hierarchy. One canvas within another is drawn in its place there
/// unless it overrides the sorting. A disabled canvas hides all below it and leaves it running.
/// </summary>
public sealed class Canvas : UiComponent
{
    private Canvas? _outer;
    private Vector2 _fittedScreen;
    private (Matrix4x4 Own, Matrix4x4 Camera, Matrix4x4 Lens) _lastView;

    [field: Serialized]
    public CanvasSpace Space
    {
        get;
        set => SetLook(ref field, value);
    }

    [field: Serialized]
    public Vector2 ReferenceSize { get; set; } = new(1920, 1080);

    /// <summary>Higher ones are drawn later; of equal ones, that which was enabled later.</summary>
    [field: Serialized]
    public int SortingOrder
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>Whether a nested canvas goes by its own sorting order, free of the masks around it.</summary>
    [field: Serialized]
    public bool OverrideSorting
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>Needed in world space only.</summary>
    [field: Serialized]
    public Camera? WorldCamera
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>The outermost canvas above this one, or itself.</summary>
    public Canvas Root => Outer?.Root ?? this;

    public Rect PixelRect => new(Vector2.Zero, Application.Device.ScreenSize);

    /// <summary>Pixels for each unit of the canvas.</summary>
    public float ScaleFactor =>
        Root is { Space: CanvasSpace.Screen } root
            ? Math.Min(PixelRect.Width / root.ReferenceSize.X, PixelRect.Height / root.ReferenceSize.Y)
            : 1;

    internal bool SortsItself => OverrideSorting || Outer is null;

    internal int EffectiveOrder => SortsItself ? SortingOrder : Outer!.EffectiveOrder;

    private Canvas? Outer => IsAwake ? _outer : SceneObject.Parent?.GetInParents<Canvas>();

    /// <summary>Makes a screen canvas that is in no scene yet.</summary>
    public static Canvas Create(string name, int sortingOrder = 0) =>
        new SceneObject(name, new RectTransform().Fill()).Add(new Canvas { SortingOrder = sortingOrder });

    /// <summary>Keeps up with the screen's size, or with the camera.</summary>
    internal void Follow()
    {
        if (_outer is not null)
        {
            return;
        }

        if (Space == CanvasSpace.Screen)
        {
            FitScreen();
        }
        else if (WorldCamera.IsAlive())
        {
            SetLook(ref _lastView, (Transform.LocalToWorld, WorldCamera.WorldToCamera, WorldCamera.Projection));
        }
    }

    /// <summary>A plane as the camera sees it at its origin; nothing if that is behind the camera.</summary>
    internal Matrix3x2 Project(in Matrix4x4 localToWorld)
    {
        if (!WorldCamera.IsAlive() || WorldCamera.WorldToScreenPoint(localToWorld.Translation) is not { Z: > 0 } origin)
        {
            return default;
        }

        var right = WorldCamera.WorldToScreenPoint(Vector3.Transform(Vector3.UnitX, localToWorld)) - origin;
        var up = WorldCamera.WorldToScreenPoint(Vector3.Transform(Vector3.UnitY, localToWorld)) - origin;
        return new Matrix3x2(right.X, right.Y, up.X, up.Y, origin.X, origin.Y);
    }

    protected override void Awake() => OnParentChanged();

    protected override void OnEnable()
    {
        base.OnEnable();
        Ui.Canvases.Add(this);
        Follow();
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        Ui.Canvases.Remove(this);
    }

    protected override void OnParentChanged()
    {
        _outer = SceneObject.Parent?.GetInParents<Canvas>();
        if (_outer is not null && _fittedScreen != default)
        {
            Transform.ResetLocal();
            RectTransform.Fill();
        }

        _fittedScreen = default;
        Follow();
    }

    private void FitScreen()
    {
        var screen = PixelRect;
        var isInPlace =
            Vector2.Distance(Transform.Position.AsVector2(), screen.Center) < 0.01f
            && Math.Abs(Transform.LossyScale.X - ScaleFactor) < 1e-4f;
        if ((screen.Size == _fittedScreen && isInPlace) || screen.IsEmpty)
        {
            return;
        }

        _fittedScreen = screen.Size;
        RectTransform.Pin(Anchor.Center, screen.Size / ScaleFactor);
        Transform.LossyScale = new Vector3(ScaleFactor);
        Transform.Pose = new Pose(new Vector3(screen.Center, 0), Quaternion.Identity);
    }
}
