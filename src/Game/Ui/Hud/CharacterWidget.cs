using Engine.Injection;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.UI.HUD;

/// <summary>A part of the HUD that shows the watched character. It is bound anew when another is watched.</summary>
public abstract class CharacterWidget : ComponentPresenter<CharacterModel>
{
    [Inject]
    public SimulationModel SimulationModel { get; private set; } = null!;

    protected override void Start() => this.Bind(SimulationModel.SpectatedPlayer).AddTo(this);
}
