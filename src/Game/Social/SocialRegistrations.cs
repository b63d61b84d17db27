/*
 * Records the social services in a scope's builder, in two extension methods, so that a scope can
 * take chat, party and matchmaking without taking the friends' manager too.
 */
using Engine.Injection;

namespace RadazUvodarIderezi.Scripts.Social;

public static class SocialRegistrations
{
    /// <summary>Chat, party and matchmaking, which go on during a match.</summary>
    public static void RegisterSocial(this ScopeBuilder builder)
    {
        builder.Register<ProfanityFilterFacade>().AsSelfAndInterfaces();
        builder.Register<ChatFacade>();
        builder.Register<PartyModel>();
        builder.Register<NetworkLoadoutBlueprintConverter>();
        builder.Register<PartyStatusSlots>();
        builder.Register<PartyFacade>().AsSelfAndInterfaces();
        builder.Register<PingPlayFabRegions>();
        builder.Register<LeftoverTickets>();
        builder.Register<MatchmakingFacade>();
        builder.Register<PlayFabOnlineTrackingFacade>();
    }

    /// <summary>Friends, who are the menus' matter.</summary>
    public static void RegisterFriends(this ScopeBuilder builder)
    {
        builder.Register<GroupsManager>().AsSelfAndInterfaces();
        // Resolving it in the callback brings the manager to life once the scope is built, even if
        // nothing else has asked for it yet.
        builder.RegisterBuildCallback(scope => scope.Resolve<GroupsManager>());
    }
}
