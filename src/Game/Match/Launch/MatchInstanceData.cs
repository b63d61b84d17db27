using RadazUvodarIderezi.Shared.Progression;

namespace RadazUvodarIderezi.Scripts.Match;

/// <summary>What the authority draws for one match at its launch. Every peer awaits it in a locator.</summary>
public readonly record struct MatchInstanceData(int RandomSeed, Difficulty Difficulty, int InitialHeatMilestone = 0);
