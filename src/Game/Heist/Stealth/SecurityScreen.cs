using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>Shows what goes on elsewhere in the house, jerkily, and only while somebody stands before it.</summary>
public sealed class SecurityScreen : Component
{
    private const int Width = 288;
    private const int Height = 192;

    /// <summary>A disabled one, which draws when it is asked to.</summary>
    [Serialized]
    internal Camera _camera = null!;

    [Serialized]
    internal MeshRenderer _picture = null!;

    /// <summary>Metres from which the picture can be made out.</summary>
    [Serialized]
    internal float _range = 7;

    /// <summary>Seconds between two pictures.</summary>
    [Serialized]
    internal float _interval = 0.5f;

    private RenderTexture? _texture;
    private double _nextPicture;

    protected override void Awake()
    {
        _texture = new(Width, Height) { Name = Name };
        _camera.Target = _texture;
        _picture.Overrides.SetTexture(Material.AlbedoName, _texture);
        _picture.WillRender += Refresh;
    }

    protected override void OnDestroy()
    {
        _picture.WillRender -= Refresh;
        _texture?.Destroy();
    }

    /// <param name="viewer">Another screen's camera has no eyes.</param>
    private void Refresh(Camera viewer)
    {
        if (
            viewer.Target is null
            && Clock.Time >= _nextPicture
            && Vector3.Distance(viewer.Transform.Position, Transform.Position) < _range
        )
        {
            _nextPicture = Clock.Time + _interval;
            _camera.RenderOnce();
        }
    }
}
