/*
 * Holds the words and cries of guards, police and bystanders as plain text, which VoiceSounds
 * turns into sound banks. Each row is a name, a colon and takes parted by bars. The name must be a
 * member of VoiceLines, or parsing it throws, and the takes become the variants of that one line.
 * Takes in brackets spell sounds instead of words. VoiceSounds gives a whole text one delivery, so
 * the texts are split by manner as well as by speaker.
 */
namespace Content.Sounds;

/// <summary>What guards, police and bystanders say.</summary>
internal static class StreetScripts
{
    /// <summary>Everybody, when he is hurt. They fall without a word.</summary>
    public const string Hurt = """
        HealthDrop: ['u h] | ['ah] | [h 'er] | ['oo f]
        Downed: ['ah 'u h] | ['oh 'oh h] | ['a 'ah]
        """;

    /// <summary>
    /// One line with three takes, apart from Hurt because it is delivered breathless and not
    /// shouted.
    /// </summary>
    public const string Startled = "FearGasp: [h 'ah] | [h 'u] | [h 'o]";

    /// <summary>To himself, or over his radio.</summary>
    public const string GuardAtEase = """
        Wonder: What was that? | Hello? Is somebody there? | Did you hear that? | That was not the wind.
        AllClear: It was nothing. | Just the pipes again. | I need more coffee.
        Report: Control, we have a robbery. Send the police. | Control, they have guns. Send everybody. | This is the night guard. We are being robbed.
        """;

    /// <summary>
    /// Shouted, where GuardAtEase is calm. Both end up in the guard's one bank, so a name used in
    /// both would be in it twice.
    /// </summary>
    public const string GuardAloud = """
        Challenge: Hey, you. Stop right there. | You can't be in here. | Show me your hands. | This part of the building is closed.
        Spotted: Stop right there. | Drop your weapons. | Thieves. Over there.
        Reloading: I need to reload. | Wait. Wait, I'm reloading.
        FearAlert: Easy. Easy now. | Don't shoot. I only work here.
        """;

    public const string Officers = """
        Arriving: This is the police. Come out with your hands up. | Police. The building is surrounded. | We are here. Everybody move in.
        Spotted: Police, don't move. | Drop your weapons. | I see one of them, over there.
        Wonder: Where did they go? | I lost them. Look around. | Check the next room.
        Flanking: I'm going around the side. | Keep them busy. I'm going around. | Go around the back.
        FallingBack: Fall back. Everybody fall back. | There are too many. Fall back. | Get back to the street.
        Reloading: Cover me, I'm reloading. | I need to reload.
        """;

    public const string Frightened = """
        CallPolice: Police? Please hurry, it's a robbery. | Help us. They are robbing the place. | They have guns. Please send somebody.
        FearAlert: ['ah 'ah ah] | Please, don't shoot. | Oh no. They have guns. | Somebody help us.
        """;

    /// <summary>
    /// Apart from Frightened because it is delivered as pleading.
    /// </summary>
    public const string Tied = """
        FearTied: Please, let me go. | Please, I have a family. | I will not tell anybody. | My hands hurt.
        """;

    public const string Curious = """
        Wonder: Excuse me, what are you doing? | Is that a real gun? | What was that noise?
        """;
}
