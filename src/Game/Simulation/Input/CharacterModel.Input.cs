using RadazUvodarIderezi.Scripts.Simulation;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public PlayerCharacterInput.Model? PlayerInputModel { get; } = ModelOf<PlayerCharacterInput.Model>(character);
}
