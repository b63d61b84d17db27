/*
 * Builds the scope in which a match runs. Installer collects the match's assets, such as
 * penetration, sounds, surface effects, picture and HUD. Scope creates the root with its injection
 * root and MatchScope, then adds the match's managers and lists them as the scope's services.
 */
using Content.Baking;
using Content.Looks;
using Content.Simulation;
using Content.Sounds;
using Engine.Injection;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Content.App;

[Package("Match")]
internal static class MatchState
{
    public static Entry<MatchInstaller> Installer { get; } =
        new(() =>
        {
            var installer = new MatchInstaller { Name = nameof(MatchInstaller) };
            // The same entry that the global installer uses, so a change to it reaches both.
            installer._networkConfig = NetworkTemplates.NetworkConfig.Value;
            installer._penetrationMaterialLookup = Combat.Penetration.Value;
            installer._uiSoundBanks = Matches.MatchSounds.Banks;
            installer._physicMaterialFXLookupAsset = Effects.SurfaceEffects.Lookup.Value;
            installer._postProcessingManagerTemplate = MatchPicture.Manager.Value;
            installer._hudCharacterPresenter = Ui.HudTemplate.Root.Value;
            return installer;
        });

    public static Entry<SceneObject> Scope { get; } =
        new(() =>
        {
            var root = new SceneObject("MatchScope");
            root.Add<SmartInjectionRoot>();
            // Added before the services, and completed afterwards through the variable, because
            // the services are components of this same root.
            var scope = root.Add(new MatchScope { _installers = [Installer.Value] });
            // Each Add both creates a component and returns it for the list, in the order written.
            // A manager added to the root elsewhere would not be among the services. The team
            // descriptions and outlines are assets and go in as they are, while the network runner
            // and the parent of the spawn points get child objects of their own.
            scope._services =
            [
                root.Add(new MatchLauncher { _matchAuthenticatorTemplate = Launching.Authenticator.Value }),
                root.AddChild("Session").Add<NetworkRunner>(),
                root.Add(new TeamManager { _rosterTemplate = Teams.Roster.Value }),
                Matches.TeamDescriptions.Asset.Value,
                root.Add<LevelObjectiveDirector>(),
                root.Add<SideJobsManager>(),
                root.Add(new PerceptionController { _perceptionConfigAsset = Senses.Perception.Value }),
                root.Add<TeamAiManager>(),
                root.Add(new DropManager { _lootBagPrefab = Heist.Takings.Bag.Value }),
                OutlineLooks.Outlines.Value,
                root.Add(new MusicManager { _audioSourceTemplate = Emitters.Music.Value }),
                root.Add<SpawnPointManager>(),
                root.AddChild("SpawnPoints").Add<SpawnPointParentManager>(),
            ];
            return root;
        });
}
