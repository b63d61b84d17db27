using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace Game.Tests.MatchHud;

/// <summary>The HUD of a character who stands ready at the origin, looking along z.</summary>
public abstract class HudTest : IDisposable
{
    protected HudTest(bool hasTouchScreen = false)
    {
        Game.Application.Device.HasTouchScreen = hasTouchScreen;
        Stage = new HudStage();
        Screen = new TestCanvas(Game);
        Game.Step(2);
        Stage.Enter(CharacterState.Ready);
        Game.Step();
    }

    protected TestApplication Game { get; } = new();
    protected HudStage Stage { get; }
    protected TestCanvas Screen { get; }
    protected HUDCharacterPresenter Hud => Stage.Hud;

    public void Dispose()
    {
        Stage.Services.Dispose();
        Game.Dispose();
        GC.SuppressFinalize(this);
    }
}
