using Engine.Content;
using Engine.Mathematics;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>Lit while the player wants to sprint, which a toggle may have left on.</summary>
public sealed class SprintIconPresenter : ComponentPresenter<PlayerCharacterInput.Model>
{
    [AutoGet]
    internal Image _sprintImage = null!;

    [Serialized]
    internal Color _inactiveColor;

    [Serialized]
    internal Color _activeColor;

    public override IEnumerable<IDisposable> BindInternal(PlayerCharacterInput.Model model) =>
        [model.DesiresSprint.Subscribe(isActive => _sprintImage.Color = isActive ? _activeColor : _inactiveColor)];
}
