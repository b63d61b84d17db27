using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public StealthIndicator? StealthIndicator { get; } = character.Get<StealthIndicator>();
    public CasingMode.Model? CasingModeModel { get; } = ModelOf<CasingMode.Model>(character);
    public Identifiable.Model? IdentifiableModel { get; } = ModelOf<Identifiable.Model>(character);
}
