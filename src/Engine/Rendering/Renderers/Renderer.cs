using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>Something that cameras draw while it is enabled.</summary>
public abstract class Renderer : RigMember
{
    private const float Reluctance = 1.15f;

    private Material? _ownMaterial;
    private PropertyBlock? _overrides;
    private int _lastSeenFrame = int.MinValue;
    private int _steps;

    /// <summary>Raised for each camera whose culling it has passed, before that camera draws.</summary>
    public event Action<Camera>? WillRender;

    /// <summary>One for each submesh. They are shared with others: change <see cref="Material"/> for this one alone.</summary>
    [field: Serialized]
    public Material[] SharedMaterials { get; set; } = [];

    [field: Serialized]
    public bool CastsShadows { get; set; } = true;

    /// <summary>Whether it may be left out when it is in a room that the camera cannot see into.</summary>
    [field: Serialized]
    public bool AllowOcclusionWhenDynamic { get; set; } = true;

    /// <summary>The level's room that it is a fixed part of; -1 if that follows from where it is.</summary>
    [field: Serialized]
    public int RoomIndex { get; set; } = -1;

    /// <summary>The first of <see cref="SharedMaterials"/>.</summary>
    public Material? SharedMaterial
    {
        get => SharedMaterials.Length > 0 ? SharedMaterials[0] : null;
        set => SharedMaterials = value is null ? [] : [value, .. SharedMaterials.Skip(1)];
    }

    /// <summary>The first material as a copy of this renderer's own, made at the first call.</summary>
    public Material Material
    {
        get
        {
            if (_ownMaterial is null || _ownMaterial != SharedMaterial)
            {
                SharedMaterial = _ownMaterial = SharedMaterial?.Copy() ?? new Material(Name);
            }

            return _ownMaterial;
        }
    }

    /// <summary>Properties that count in place of those of all its materials.</summary>
    public PropertyBlock Overrides => _overrides ??= new PropertyBlock();

    /// <summary>The box around it in the world, also where nothing is drawn.</summary>
    public abstract Bounds Bounds { get; }

    /// <summary>Width of its strokes in metres: it is not drawn from where they can't be made out. 0 draws it anywhere.</summary>
    [field: Serialized]
    public float Detail { get; set; }

    /// <summary>Whether it passed some camera's culling in this frame or the one before.</summary>
    public bool IsVisible => IsActiveAndEnabled && _lastSeenFrame >= Clock.FrameCount - 1;

    internal PropertyBlock? OverridesIfAny => _overrides is { IsEmpty: false } ? _overrides : null;

    internal void MarkSeen(Camera camera, int frame)
    {
        _lastSeenFrame = frame;
        WillRender?.Invoke(camera);
    }

    /// <summary>The simplest stand-in of a mesh that cannot be told from it.</summary>
    /// <param name="mesh">Which this draws near by.</param>
    /// <param name="visible">Metres that can just be made out where it is.</param>
    internal Mesh Simplify(Mesh mesh, float visible)
    {
        // It goes back to a finer one a little later than it left that, or it would flicker where somebody sways.
        var steps = 0;
        while (mesh.FromAfar is { } simpler && simpler.Deviation < visible * (steps < _steps ? Reluctance : 1))
        {
            (mesh, steps) = (simpler, steps + 1);
        }

        _steps = steps;
        return mesh;
    }

    protected override void OnEnable() => Application.Rendering.Renderers.Add(this);

    protected override void OnDisable() => Application.Rendering.Renderers.Remove(this);
}
