/*
 * Builds the bootstrap scene and the table of assets that it hands to the rest of the game. Scene
 * puts a BootstrapScope on its root and fills it with templates, fonts, popups and loading
 * screens, as well as with References. References in turn leads on to the later stages: the
 * global, menu, match and server scopes are given there as references, whereas small things such
 * as milestones go in by value.
 */
using Content.Baking;
using Content.Looks;
using Content.Showcase;
using Content.Sounds;
using Content.Texts;
using Content.Ui;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Shared.Utils;

namespace Content.App;

/// <summary>The first scene: all that is needed before anything else can be loaded, so keep it small.</summary>
[Package("Boot")]
internal static class FirstScene
{
    /// <summary>
    /// Prefer Reference to Value for anything large here, since a value becomes part of what the
    /// first scene needs. OpenSafe is both a step of the menus' tutorial and its end, so it stands
    /// in two lists. The built-in texts are English only.
    /// </summary>
    public static Entry<GlobalAssetReferences> References { get; } =
        new(() =>
            new()
            {
                _audioMixer = Mixing.Mixer.Value,
                _tutorialHeistMilestone = TutorialMilestones.Heist.Value,
                _tutorialEndMilestones = [TutorialMilestones.OpenSafe.Value],
                _frontendTutorialMilestones =
                [
                    TutorialMilestones.ClaimRewards.Value,
                    TutorialMilestones.UpgradeRifle.Value,
                    TutorialMilestones.OpenSafe.Value,
                    TutorialMilestones.SeeContracts.Value,
                ],
                _upgradeStarterRifleMilestones = [TutorialMilestones.UpgradeRifle.Value],
                _globalScope = GlobalState.Scope.Reference,
                _mainMenusScope = MainMenusState.Scope.Reference,
                _menuBackdrop = Tour.Scene.Reference,
                _matchScope = MatchState.Scope.Reference,
                _dedicatedServerScope = DedicatedServerState.Scope.Reference,
                _loadingTipsData = LoadingTips.Tips.Reference,
                _builtInLocalisationKeys = LanguageFiles.Keys.Value,
                _builtInLocalisationValues = [LanguageFiles.Values["en"].Value],
            }
        );

    public static Entry<SceneObject> Scene { get; } =
        new(() =>
        {
            var root = new SceneObject("BootstrapScope");
            var scope = root.Add<BootstrapScope>();
            scope._developerWatermarkTemplate = Overlays.Watermark.Value;
            scope._globalAssetReferences = References.Value;
            scope._globalAudioSource = Mixing.GlobalAudio.Value;
            // The version comes from the same constant as that of the version asset below, so the
            // two agree.
            scope._runtimeConfigAsset = new()
            {
                AppVersion = GameVersion.AlphaNumericVersion,
                RuntimeConfigUrl = "runtime-config.json",
            };
            scope._localisationFontConfig = LanguageFiles.FontConfig.Value;
            scope._defaultFont = Fonts.Regular.Value;
            scope._loadingPresenterManager = LoadingScreens.Screens.Value;
            scope._mainCameraTemplate = Cameras.Manager.Value;
            scope._versionAsset = BuildIdentity.Version.Value;
            scope._uiTemplates = PopupBasics.Templates.Value;
            scope._builtInPopups = PopupBasics.BuiltIn.Value;
            scope._popupCanvasTemplate = PopupBasics.PopupCanvas.Value;
            return root;
        });
}
