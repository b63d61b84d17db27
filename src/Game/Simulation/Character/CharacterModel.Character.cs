using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public CharacterStateMachine? CharacterStateMachine { get; } = character.Get<CharacterStateMachine>();
    public CharacterStance.Model CharacterStanceModel { get; } = character.Require<CharacterStance>().GetModel();
    public Spectatable? Spectatable { get; } = character.Get<Spectatable>();
    public Spectatable.Model? SpectatableModel { get; } = ModelOf<Spectatable.Model>(character);
    public TeamOwner.Model TeamOwnerModel { get; } = character.Require<TeamOwner>().GetModel();
}
