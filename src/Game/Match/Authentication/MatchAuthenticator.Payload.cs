using MessagePack;

namespace RadazUvodarIderezi.Scripts.Match;

public sealed partial class MatchAuthenticator
{
    /// <summary>What a player shows to the authority. Its text leaves the token out.</summary>
    /// <param name="EntityToken">A proof for this one session, which opens nothing of the player's account.</param>
    [MessagePackObject]
    public readonly record struct Payload(
        [property: Key(0)] string? EntityId,
        [property: Key(1)] string? EntityToken,
        [property: Key(2)] string? FullVersionString
    )
    {
        private const int LongestText = 100;

        /// <summary>Whether a game could have sent it. Other texts are fit neither for a log nor for an answer.</summary>
        internal bool IsPlausible => IsPlausibleText(EntityId) && IsPlausibleText(FullVersionString);

        private static bool IsPlausibleText(string? text) =>
            text is null || (text.Length <= LongestText && !text.Any(char.IsControl));

        public override string ToString() => $"EntityId: {EntityId}, FullVersionString: {FullVersionString}";
    }
}
