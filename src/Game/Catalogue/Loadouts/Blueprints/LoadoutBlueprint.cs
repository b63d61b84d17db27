namespace RadazUvodarIderezi.Scripts.Content;

/// <summary>
/// What a character spawns with. Its parts compare their references by identity, so two that were made apart differ;
/// compare the networked form instead.
/// </summary>
public readonly record struct LoadoutBlueprint(
    CharacterLoadoutBlueprint CharacterLoadoutBlueprint,
    FirearmLoadoutBlueprint PrimaryFirearmLoadoutBlueprint,
    FirearmLoadoutBlueprint SecondaryFirearmLoadoutBlueprint,
    BodyArmourLoadoutBlueprint BodyArmourLoadoutBlueprint,
    AbilityLoadoutBlueprint ThrowableAbilityLoadoutBlueprint,
    MaskLoadoutBlueprint MaskLoadoutBlueprint,
    GloveLoadoutBlueprint GloveLoadoutBlueprint,
    BagLoadoutBlueprint BagLoadoutBlueprint,
    SuitLoadoutBlueprint SuitLoadoutBlueprint
)
{
    public override string ToString() =>
        $"CharacterLoadoutBlueprint: {CharacterLoadoutBlueprint}, "
        + $"PrimaryFirearmLoadoutBlueprint: {PrimaryFirearmLoadoutBlueprint}, "
        + $"SecondaryFirearmLoadoutBlueprint: {SecondaryFirearmLoadoutBlueprint}, "
        + $"BodyArmourLoadoutBlueprint: {BodyArmourLoadoutBlueprint}, "
        + $"ThrowableAbilityLoadoutBlueprint: {ThrowableAbilityLoadoutBlueprint}, "
        + $"MaskLoadoutBlueprint: {MaskLoadoutBlueprint}, GloveLoadoutBlueprint: {GloveLoadoutBlueprint}, "
        + $"BagLoadoutBlueprint: {BagLoadoutBlueprint}, SuitLoadoutBlueprint: {SuitLoadoutBlueprint}";
}
