/*
 * Splits one preset into its slot models and binds the presenters of each. Character, mask, armour
 * and ability are told apart by model type, so they can share this object as their root. The
 * bindings are made one by one as the caller enumerates, and the disposables it receives undo
 * them.
 */
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.UI;

namespace RadazUvodarIderezi.Scripts.Loadouts;

/// <summary>Hands the slots of a preset to their presenters. An authored parent keeps the two firearms apart.</summary>
public sealed class LoadoutPresenter : ComponentPresenter<LoadoutModel>
{
    [Engine.Content.Serialized]
    internal SceneObject _primaryFirearmPresenterParent = null!;

    [Engine.Content.Serialized]
    internal SceneObject? _secondaryFirearmPresenterParent;

    public override IEnumerable<IDisposable> BindInternal(LoadoutModel model)
    {
        yield return GetComponentsBinder<CharacterLoadoutModel>.BindComponents(SceneObject, model.CharacterLoadout);
        yield return GetComponentsBinder<MaskLoadoutModel>.BindComponents(SceneObject, model.MaskLoadout);
        // Both firearms have the same model type, so binding from the shared root could not tell
        // their presenters apart.
        yield return GetComponentsBinder<FirearmLoadoutModel>.BindComponents(
            _primaryFirearmPresenterParent,
            model.PrimaryFirearmLoadout
        );
        // A layout without a second firearm leaves this parent unset, and the remaining slots are
        // still bound.
        if (_secondaryFirearmPresenterParent is { } secondary)
        {
            yield return GetComponentsBinder<FirearmLoadoutModel>.BindComponents(
                secondary,
                model.SecondaryFirearmLoadout
            );
        }

        yield return GetComponentsBinder<BodyArmourLoadoutModel>.BindComponents(SceneObject, model.BodyArmourLoadout);
        yield return GetComponentsBinder<AbilityLoadoutModel>.BindComponents(
            SceneObject,
            model.SecondaryAbilityLoadout
        );
    }
}
