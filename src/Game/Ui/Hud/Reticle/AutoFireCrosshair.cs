using Engine.Content;
using Engine.Mathematics;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A reticle of its own that narrows and takes colour with the charge of the automatic trigger.</summary>
public sealed class AutoFireCrosshair : Component
{
    [AutoGet]
    internal IReticleSpreader _reticleSpreader = null!;

    /// <summary>Canvas units from the middle, by the charge.</summary>
    [Serialized]
    internal Curve _spread = new();

    [Serialized]
    internal Gradient _gradient = new();

    [Serialized]
    internal Color _noneColor = Color.Clear;

    private bool _isEnabled;

    public void SetEnabled(bool isEnabled)
    {
        if (_isEnabled && !isEnabled)
        {
            _reticleSpreader.SetColour(_noneColor);
        }

        _isEnabled = isEnabled;
    }

    public void SetAutoFireFraction(float fraction)
    {
        if (_isEnabled)
        {
            _reticleSpreader.UpdateCrosshairSpread(_spread.Evaluate(fraction));
            _reticleSpreader.SetColour(_gradient.Evaluate(fraction));
        }
    }

    protected override void Awake() => _reticleSpreader.SetColour(_noneColor);
}
