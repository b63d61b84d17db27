using RadazUvodarIderezi.Shared.Progression;

namespace Services.Functions;

internal sealed record SignedContract(
    string MatchId,
    string QueueName,
    Difficulty Difficulty,
    int Cost,
    DateTime SignedAt
)
{
    public bool AreRewardsPaid { get; set; }
    public bool AreSideJobsCounted { get; set; }

    public bool IsUntouched() => !AreRewardsPaid && !AreSideJobsCounted;
}
