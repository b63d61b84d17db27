using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.Ai;

public static class AiRegistrations
{
    /// <summary>What the minds of a match share, also on a stage without a match.</summary>
    public static void RegisterAi(this ScopeBuilder builder)
    {
        builder.Register<AiBleederController>();
        builder.Register<AiCashgrabController>();
        builder.Register<FunnelManager>();
        builder.Register<GuardpointController>();
        builder.Register<WaypointManager>();
    }
}
