/*
 * Registers the services that settle a match: the heist payout, the grant of rewards and the
 * summary.
 */
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    partial void RegisterRewards(ScopeBuilder builder, Transform scopeTransform)
    {
        builder.Register<HeistPayoutCalculator>();
        builder.Register<GrantMatchRewards>();
        builder.Register<MatchSummariser>();
    }
}
