using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace RadazUvodarIderezi.Scripts.UI;

/// <summary>
/// All of one character that the HUD binds to, gathered once when he spawns. Each area adds what it has to show in a part
/// of its own, <c>CharacterModel.Area.cs</c> in its folder; what a character lacks is null.
/// </summary>
public sealed partial class CharacterModel(SceneObject character)
{
    /// <summary>A deployable joins a team as its owner does, but is nobody to be shown or counted.</summary>
    public bool IsDeployable { get; } = character.Require<CharacterModelRoot>()._isDeployable;

    private static T? ModelOf<T>(SceneObject character)
        where T : class => character.Get<IProvideModelOutput<T>>()?.GetModel();
}
