using Engine.Content;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>What the player brought to throw or to put down, and how many of it are left.</summary>
public sealed class ThrowableCasterPresenter : ComponentPresenter<ThrowableAbilityCaster.Model>
{
    [Serialized]
    internal Image _abilityIcon = null!;

    [Serialized]
    internal Image _glow = null!;

    [Serialized]
    internal Text _quantityRemainingText = null!;

    [Serialized]
    internal float _unavailableAlpha = 0.6f;

    [Serialized]
    internal Color _availableColor;

    [Serialized]
    internal float _fadeTime = 0.5f;

    private bool? _throwableAvailable;

    public override IEnumerable<IDisposable> BindInternal(ThrowableAbilityCaster.Model model)
    {
        yield return model.BaseModel.Icon.Subscribe(icon =>
        {
            _abilityIcon.Sprite = icon;
            SceneObject.IsActive = icon is not null;
        });
        yield return model.UsesRemaining.Subscribe(uses => OnThrowableAvailableChanged(uses != 0));
        yield return model.UsesRemaining.BindToTextWithPooledString(_quantityRemainingText);
    }

    private void OnThrowableAvailableChanged(bool isAvailable)
    {
        if (_throwableAvailable != isAvailable)
        {
            _throwableAvailable = isAvailable;
            _glow.Color = _availableColor;
            _glow.CrossFadeAlpha(isAvailable ? 1 : 0, _fadeTime);
            _abilityIcon.CrossFadeAlpha(isAvailable ? 1 : _unavailableAlpha, _fadeTime);
        }
    }
}
