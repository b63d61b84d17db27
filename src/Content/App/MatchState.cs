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
            var scope = root.Add(new MatchScope { _installers = [Installer.Value] });
            scope._musicManager = root.Add(new MusicManager { _audioSourceTemplate = Emitters.Music.Value });
            scope._matchLauncher = root.Add(
                new MatchLauncher { _matchAuthenticatorTemplate = Launching.Authenticator.Value }
            );
            scope._session = root.AddChild("Session").Add<NetworkRunner>();
            scope._teamManager = root.Add(new TeamManager { _rosterTemplate = Teams.Roster.Value });
            scope._levelObjectiveDirector = root.Add<LevelObjectiveDirector>();
            scope._perceptionController = root.Add(
                new PerceptionController { _perceptionConfigAsset = Senses.Perception.Value }
            );
            scope._dropManager = root.Add(new DropManager { _lootBagPrefab = Heist.Takings.Bag.Value });
            scope._teamsDescription = Matches.TeamDescriptions.Asset.Value;
            scope._spawnPointManager = root.Add<SpawnPointManager>();
            scope._spawnPointParentManager = root.AddChild("SpawnPoints").Add<SpawnPointParentManager>();
            scope._outlineDescriptionAsset = OutlineLooks.Outlines.Value;
            return root;
        });
}
