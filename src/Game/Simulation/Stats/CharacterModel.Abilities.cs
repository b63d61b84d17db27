/*
 * Looks up the character's ability, buff, stun and point detection components once, while the
 * model is constructed. Any of them may be null, and a component added later does not show up
 * here.
 */
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using RadazUvodarIderezi.Scripts.Simulation.Stats;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public ClassAbilityCaster? ClassAbilityCaster { get; } = character.Get<ClassAbilityCaster>();
    public ThrowableAbilityCaster? ThrowableAbilityCaster { get; } = character.Get<ThrowableAbilityCaster>();
    public BuffReceiver? BuffReceiver { get; } = character.Get<BuffReceiver>();
    public StunEffect? StunEffect { get; } = character.Get<StunEffect>();
    public PointDetector? PointDetector { get; } = character.Get<PointDetector>();
}
