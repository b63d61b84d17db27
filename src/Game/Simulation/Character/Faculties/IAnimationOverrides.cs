namespace RadazUvodarIderezi.Scripts.Simulation.Character;

/// <summary>Chooses among the animations of the view in which a character is shown.</summary>
public interface IAnimationOverrides
{
    /// <param name="ammoState">The magazine was not empty.</param>
    void OverrideReloadAnim(bool ammoState);

    /// <inheritdoc cref="OverrideReloadAnim"/>
    void OverrideReloadExitAnim(bool ammoState);

    /// <param name="crouchState">True if the character stands.</param>
    void OverrideTiedEnterAnim(bool crouchState);

    void OverrideAbilityAnim(bool isClassAbility);
}

/// <summary>Shows a character putting its mask on.</summary>
public interface IMaskAnimations
{
    void AddMaskAnimations();

    /// <summary>The mask is on: it is to be shown, and the firearm's own animations come back.</summary>
    void RestoreAfterMasking();
}
