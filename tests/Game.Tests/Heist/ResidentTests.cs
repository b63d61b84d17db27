using Engine.Animation;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace Game.Tests.Heist;

public sealed class ResidentTests
{
    [Fact]
    public void Every_teller_of_a_quiet_bank_is_at_work()
    {
        using var match = TestMatch.Start("MarketrowHeist", options: new() { IsCasing = true });
        match.Pass(1);
        match
            .Host.Application.Scenes.FindAll<IdleController>()
            .FindAll(one => one.Name.StartsWith("Teller", StringComparison.Ordinal))
            .ConvertAll(teller =>
                teller
                    .SceneObject.Require<HitboxUpdater>()
                    ._mixer.Layer((int)CharacterAnimationConfig.Layer.IdleOverride)
            )
            .ConvertAll(idle => idle.States.ToArray().OfType<ClipState>().Single(state => state.Weight > 0).Clip.Name)
            .ShouldBe(["Serve", "Serve", "Serve"]);
    }
}
