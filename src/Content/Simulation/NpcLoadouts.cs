using Content.Baking;
using Content.Characters;
using RadazUvodarIderezi.Scripts.Content;

namespace Content.Simulation;

[Package("Global")]
internal static class NpcLoadouts
{
    public static Entry<AIRandomLoadoutPresetsAsset> NpcPresets { get; } =
        new(() =>
            new()
            {
                AILoadoutPresets = new()
                {
                    // A loadout has no empty slots: what a character never draws is up to his behaviour.
                    [NpcType.Civilian] = [.. People.Customers.Select(person => Carrying(person.Name, "Clerk"))],
                    [NpcType.Guard] = [Carrying("Guard", "Porter"), Carrying("Guard", "Clerk")],
                    [NpcType.Swat] =
                    [
                        Carrying("RiotOfficer", "Drover"),
                        Carrying("RiotOfficer", "Tinker"),
                        Carrying("RiotOfficer", "Stoker"),
                    ],
                },
            }
        );

    /// <summary>Their armour is in their own stats.</summary>
    public static NPCLoadoutPreset Carrying(string character, string firearm) =>
        new()
        {
            Name = $"{character}_{firearm}",
            Character = character,
            PrimaryFirearm = firearm,
            SecondaryFirearm = "Clerk",
            BodyArmour = "NoArmour",
            Throwable = "FlashTin",
        };
}
