/*
 * Judges each event by the loadout that the side job's character has at that moment. EventValid
 * fetches the loadout through the SideJobBehaviour, and the subclass's Allows looks up one part of
 * it in the job's list. SideJobBehaviour adds a validator only for a list with entries, as an
 * empty one would refuse each event.
 */
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Shared.SideJobs;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>Accepts an event only while the player carries what his side job asks for.</summary>
public abstract class SideJobValidator : Component, IValidateEvents
{
    /// <summary>
    /// Set in Awake, so the validator must sit on the same object as its SideJobBehaviour.
    /// </summary>
    private SideJobBehaviour _sideJobBehaviour = null!;

    /// <summary>
    /// Refuses the event while there is no character model or no loadout.
    /// </summary>
    public bool EventValid() =>
        _sideJobBehaviour.CharacterModel?.LoadoutModel is { } loadout
        && Allows(_sideJobBehaviour.SideJobConfig, loadout);

    protected abstract bool Allows(SideJobConfig config, Loadout.Model loadout);

    protected override void Awake() => _sideJobBehaviour = SceneObject.Require<SideJobBehaviour>();
}

public sealed class CharacterValidator : SideJobValidator
{
    protected override bool Allows(SideJobConfig config, Loadout.Model loadout) =>
        config.CharacterShortIds.Contains(loadout.CharacterShortId.Value.Value);
}

public sealed class CharacterCategoryValidator : SideJobValidator
{
    protected override bool Allows(SideJobConfig config, Loadout.Model loadout) =>
        config.CharacterCategories.Contains(loadout.CharacterCategory.Value);
}

/// <summary>
/// Looks at the firearm in the loadout, not at what caused the event.
/// </summary>
public sealed class FirearmValidator : SideJobValidator
{
    protected override bool Allows(SideJobConfig config, Loadout.Model loadout) =>
        config.FirearmShortIds.Contains(loadout.FirearmShortId.Value.Value);
}

public sealed class FirearmCategoryValidator : SideJobValidator
{
    protected override bool Allows(SideJobConfig config, Loadout.Model loadout) =>
        config.FirearmCategories.Contains(loadout.FirearmCategory.Value);
}

public sealed class ThrowableValidator : SideJobValidator
{
    protected override bool Allows(SideJobConfig config, Loadout.Model loadout) =>
        config.ThrowableShortIds.Contains(loadout.ThrowableShortId.Value.Value);
}
