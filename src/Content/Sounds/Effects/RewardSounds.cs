/*
 * Mixes the sounds for moments in the menus, such as a purchase or a reward, into one bank that is
 * built when the class is first used. Most are mixed on the spot from chimes, clacks and knocks,
 * some with a room around them; LevelUp and MatchFound hand over methods of Stingers instead.
 */
using Content.Baking;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Sounds;

/// <summary>For the menus' moments, through <c>GlobalAudioSource.PlayMenuSFX</c>.</summary>
[Package("RewardSounds")]
internal static class RewardSounds
{
    /// <summary>
    /// The parts after the first clack start together, at 0.08 s in Equip and at 0.06 s in
    /// Purchase, so they are heard as one answer to it.
    /// </summary>
    public static Entry<SoundBankAsset> Bank { get; } =
        Recipe.Bank(
            nameof(RewardSounds),
            Emitters.Menu,
            new("Notification", -30, _ => Room.Lobby.Around(Foley.Chimes("E6 A5", 0.09f, 0.4f), 0.25f)),
            new("Count", -41, _ => Foley.Chime(2349, 0.04f)),
            new(
                "Equip",
                -30,
                take =>
                    take.Clack(1200)
                        .Normalised(0.6f)
                        .Layer(take.Clack(800, 0.1f), 1, 0.08f)
                        .Layer(take.Knock(170, 0.1f), 0.8f, 0.08f)
            ),
            new(
                "Purchase",
                -26,
                take =>
                    Room.Lobby.Around(
                        take.Clack(800)
                            .Normalised()
                            .Layer(take.Scatter(12, 0.35f, 3000, 0.2f), 0.5f, 0.06f)
                            .Layer(Foley.Chimes("A6 D7", 0.06f, 0.8f), 0.7f, 0.06f),
                        0.25f
                    )
            ),
            new("Reward", -25, _ => Room.Hall.Around(Foley.Chimes("D5 A5 D6 E6 A6", 0.06f, 0.9f), 0.4f)),
            new("LevelUp", -22, Stingers.LevelUp),
            new("MatchFound", -23, Stingers.Objective)
        );
}
