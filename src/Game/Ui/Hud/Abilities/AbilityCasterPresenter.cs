using Engine.Audio;
using Engine.Content;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>The class ability, in a notched ring while it recovers and in a plain one while it works.</summary>
public sealed class AbilityCasterPresenter : ComponentPresenter<AbilityCaster.Model>
{
    /// <summary>Of the ring of the wait, which grows by whole ones: a long wait is not repainted in every frame.</summary>
    internal const int Notches = 12;

    [Serialized]
    internal Image _abilityIcon = null!;

    /// <summary>The ring of the wait.</summary>
    [Serialized]
    internal Image _notchedProgress = null!;

    /// <summary>The ring of the running ability.</summary>
    [Serialized]
    internal Image _progress = null!;

    [Serialized]
    internal Image _glow = null!;

    [Serialized]
    internal float _abilityIconNotReadyAlpha = 0.6f;

    [Serialized]
    internal Color _chargeColor;

    [Serialized]
    internal Color _activeColor;

    [Serialized]
    internal Color _readyColor;

    [Serialized]
    internal float _glowFadeTime = 0.25f;

    /// <summary>Heard when the wait is over.</summary>
    [Serialized]
    internal AudioSource _readySound = null!;

    private Phase _phase;

    private enum Phase
    {
        Unknown,
        Charging,
        Ready,
        Running,
    }

    public override IEnumerable<IDisposable> BindInternal(AbilityCaster.Model model)
    {
        _phase = Phase.Unknown;
        yield return model.Icon.Subscribe(icon =>
        {
            _abilityIcon.Sprite = icon;
            SceneObject.IsActive = icon is not null;
        });
    }

    public void Render(ClassAbilityCaster.RenderOutput output)
    {
        var fraction = Scalars.Clamp01(output.ProgressFraction);
        if (output.IsActive)
        {
            _progress.FillAmount = fraction;
        }
        else
        {
            _notchedProgress.FillAmount = MathF.Floor(fraction * Notches) / Notches;
        }

        var phase =
            output.IsActive ? Phase.Running
            : output.ProgressFraction >= 1 ? Phase.Ready
            : Phase.Charging;
        if (phase != _phase)
        {
            if ((_phase, phase) == (Phase.Charging, Phase.Ready))
            {
                _readySound.Play();
            }

            _phase = phase;
            Show(phase);
        }
    }

    private void Show(Phase phase)
    {
        (_progress.Enabled, _notchedProgress.Enabled) = (phase == Phase.Running, phase != Phase.Running);
        _abilityIcon.Alpha = phase == Phase.Charging ? _abilityIconNotReadyAlpha : 1;
        _progress.Color = _activeColor;
        _notchedProgress.Color = phase == Phase.Ready ? _readyColor : _chargeColor;
        var glow = phase == Phase.Running ? _activeColor : _readyColor;
        _glow.CrossFadeColor(glow.WithAlpha(phase == Phase.Charging ? 0 : 1), _glowFadeTime);
    }
}
