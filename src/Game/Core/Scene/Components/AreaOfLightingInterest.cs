using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Core;

/// <summary>Where a level's baked light deserves detail.</summary>
public sealed class AreaOfLightingInterest : Component
{
    [Serialized]
    internal float _innerScaleValue = 1;

    [Serialized]
    internal float _outerScaleValue = 0.01f;

    [Serialized]
    internal float _innerRadius = 100;

    [Serialized]
    internal float _outerRadius = 150;

    /// <summary>How fine the baked light is at a place. Height plays no part.</summary>
    public float GetLightmapScale(Vector3 position)
    {
        var distance = (position - Transform.Position).Flat.Length();
        return distance <= _innerRadius ? _innerScaleValue
            : distance >= _outerRadius ? _outerScaleValue
            : float.Lerp(_innerScaleValue, _outerScaleValue, (distance - _innerRadius) / (_outerRadius - _innerRadius));
    }
}
