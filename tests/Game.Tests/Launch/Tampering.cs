using Engine.Content;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.PlayFab;

namespace Game.Tests.Launch;

/// <summary>Changes what one game will find in its packages, before it launches.</summary>
internal static class Tampering
{
    extension(MatchPlayer player)
    {
        /// <summary>Gives the way to take it out again.</summary>
        public Action Install(Action<ScopeBuilder> register)
        {
            var installers = player.Application.Content.Load<MatchScope>("Match/Scope").Value._installers;
            var installer = new Installer(register);
            installers.Add(installer);
            return () => installers.Remove(installer);
        }

        public void AddTemplates(IEnumerable<Component> templates) =>
            player
                .Application.Content.Load<NetworkConfig>("Global/NetworkConfig")
                .Value.Templates.AddRange(
                    templates.Select(template => ResidentTemplate.Of(template.SceneObject.Require<NetworkObject>()))
                );

        public void Rename(string name)
        {
            var profile = player
                .Global.Resolve<RadazUvodarIderezi.Scripts.UI.GlobalModel>()
                .LocalPlayerProfileModel.Value!;
            player.Game.Await(
                player.Do(() =>
                    player
                        .Global.Resolve<LocalPlayerProfileFacade>()
                        .PushProfileData(profile, profile.ProfileData.Name.Value = name)
                )
            );
        }
    }

    /// <summary>The same match without a matchmaker: open to all who know its name.</summary>
    public static MatchInput Unlisted(this MatchInput input, GameMode mode, string name, int seats) =>
        new(
            mode,
            input.LocalPlayerEntityKey,
            name,
            "Local",
            null,
            true,
            input.MatchmakingQueueEntry with
            {
                MaxPlayers = seats,
            },
            input.DifficultyOverride,
            null
        );

    private sealed class Installer(Action<ScopeBuilder> register) : ScopeInstaller
    {
        public override void Install(ScopeBuilder builder, Transform scopeTransform) => register(builder);
    }
}
