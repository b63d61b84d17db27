using Engine.Content;
using Engine.Mathematics;
using Engine.Physics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Beside the sloping box on which a flight is walked: tells where the stairs are that are seen below it.</summary>
public sealed class FlightOfStairs : Component
{
    [Serialized]
    internal BoxCollider _slope = null!;

    [Serialized]
    internal int _count = 1;

    /// <summary>The nearest place up or down the flight with enough of a stair, or of the floor beside the flight, to stand on.</summary>
    public Vector3 NearestFooting(Vector3 place)
    {
        const float FromEdge = 0.25f;
        var foot = Transform.TransformPoint(new Vector3(0, _slope.Size.Y, -_slope.Size.Z) / 2);
        var stair = Transform.Forward * (_slope.Size.Z / _count);
        var passed = Vector3.Dot(place - foot, stair.Flat) / stair.Flat.LengthSquared();
        var index = Math.Clamp(MathF.Round(passed), 0, _count);
        var missing = index > 0 ? Math.Max(0, index + FromEdge - passed) : 0;
        return (place + missing * stair) with { Y = foot.Y + index * stair.Y };
    }
}
