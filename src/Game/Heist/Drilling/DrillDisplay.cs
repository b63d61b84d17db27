using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Heist;

/// <summary>The little screen on a drill: the seconds that are left, in figures and as a bar, or an error.</summary>
public sealed class DrillDisplay : Component
{
    [Serialized]
    internal SceneObject _running = null!;

    [Serialized]
    internal SceneObject _jammed = null!;

    /// <summary>The places of the digits, from the ones upwards.</summary>
    [Serialized]
    internal MeshRenderer[] _digits = [];

    /// <summary>The meshes of the digits 0 to 9.</summary>
    [Serialized]
    internal Mesh[] _numerals = [];

    /// <summary>Full at a scale of 1.</summary>
    [Serialized]
    internal Transform _bar = null!;

    public void Show(int seconds, float fraction)
    {
        _bar.LocalScale = new(Math.Max(fraction, 0.01f), 1, 1);
        foreach (var digit in _digits)
        {
            digit.Mesh = _numerals[seconds % 10];
            seconds /= 10;
        }
    }

    public void ShowJammed(bool isJammed) => (_running.IsActive, _jammed.IsActive) = (!isJammed, isJammed);
}
