/*
 * Gives the UI a character's render model, looked up once at construction.
 */
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.UI;

public sealed partial class CharacterModel
{
    public CharacterRenderRoot.Model? CharacterRenderRootModel { get; } = ModelOf<CharacterRenderRoot.Model>(character);
}
