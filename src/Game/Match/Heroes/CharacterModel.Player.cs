using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public PlayFabDataBehaviour.Model? PlayFabDataModel { get; } = ModelOf<PlayFabDataBehaviour.Model>(character);
}
