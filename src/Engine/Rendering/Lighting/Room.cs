using Engine.Content;
using Engine.Mathematics;

namespace Engine.Rendering;

/// <summary>A part of a level with its own probes and reflection, which is drawn only if one can see into it.</summary>
public sealed class Room
{
    [field: Serialized]
    public string Name { get; set; } = "";

    [field: Serialized]
    public Bounds Bounds { get; set; }

    [field: Serialized]
    public ProbeGrid Probes { get; set; } = new();

    [field: Serialized]
    public ReflectionCube? Reflection { get; set; }

    [field: Serialized]
    public Vector3 ReflectionPoint { get; set; }

    [field: Serialized]
    public bool HasMirror { get; set; }

    [field: Serialized]
    public float MirrorHeight { get; set; }

    /// <summary>What mirror floors show of it: its larger faces, in plain colours, on the room's own lightmap.</summary>
    [field: Serialized]
    public Mesh? StandIn { get; set; }

    [field: Serialized]
    public Material[] StandInMaterials { get; set; } = [];
}

/// <summary>A door or window through which two rooms see each other.</summary>
public readonly record struct Opening(Bounds Bounds, int FirstRoom, int SecondRoom);
