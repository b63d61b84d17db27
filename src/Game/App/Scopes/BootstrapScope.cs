/*
 * Fills the root container with the services, assets and templates that the boot itself depends
 * on. Configure only registers; whatever must exist without being asked for is resolved in a build
 * callback, which runs once the container is complete. The serialized fields are its input and
 * have to be assigned before Configure runs. RecoverOrQuit relies on what is registered here when
 * it logs, asks the player or quits.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Ui;
using Microsoft.Extensions.Logging;
using Newtonsoft.Json;
using RadazUvodarIderezi.Scripts.Analytics;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Localisation;
using RadazUvodarIderezi.Scripts.PlayFab;
using RadazUvodarIderezi.Scripts.Presentation;
using RadazUvodarIderezi.Scripts.UI;
using RadazUvodarIderezi.Scripts.UI.HUD;

namespace RadazUvodarIderezi.Scripts.App;

/// <summary>The root of all scopes: what has to exist before anything is loaded. An area is a line of the list.</summary>
public sealed partial class BootstrapScope : LifetimeScope
{
    /// <summary>
    /// Registered as a whole, and also read directly in Configure for its AudioMixer.
    /// </summary>
    [Serialized]
    internal GlobalAssetReferences _globalAssetReferences = null!;

    [Serialized]
    internal VersionAsset _versionAsset = null!;

    /// <summary>
    /// Besides being registered, it supplies the AppVersion for the launch link.
    /// </summary>
    [Serialized]
    internal RuntimeConfigAsset _runtimeConfigAsset = null!;

    [Serialized]
    internal LocalisationFontConfig _localisationFontConfig = null!;

    [Serialized]
    internal Font _defaultFont = null!;

    [Serialized]
    internal UITemplates _uiTemplates = null!;

    [Serialized]
    internal BuiltInPopups _builtInPopups = null!;

    [Serialized]
    internal Canvas _popupCanvasTemplate = null!;

    [Serialized]
    internal GlobalAudioSource _globalAudioSource = null!;

    [Serialized]
    internal LoadingPresenterManager _loadingPresenterManager = null!;

    [Serialized]
    internal CameraManager _mainCameraTemplate = null!;

    [Serialized]
    internal DeveloperWatermark _developerWatermarkTemplate = null!;

    protected override void Configure(ScopeBuilder builder)
    {
        // First, so that it is there to the last and hears what the others say as they start and end.
        builder.RegisterLoggingAndQuitting();
        builder.Register<AsyncPollFactory>().AsSelfAndInterfaces();
        // One for each scope, so a child scope that registers it too has a root of its own.
        builder.Register<ObjectPoolRoot>(Lifetime.PerScope);
        builder.Register<TaskProgressFactory>();
        builder.Register<LazyResolver>();
        builder.RegisterDataAsset(_globalAssetReferences);
        builder.RegisterMarketing();
        builder.RegisterLoading();
        builder.Register<BootstrapLauncher>();
        builder.RegisterDataAsset(_runtimeConfigAsset);
        // Waits for the build because the logger can only be resolved from a finished container.
        builder.RegisterBuildCallback(scope =>
            PlayFabDeepLinks.HandleLaunchUrl(_runtimeConfigAsset.AppVersion, scope.Resolve<ILogger>())
        );
        builder.RegisterDataAsset(_versionAsset);
        builder.RegisterLocalisation(_localisationFontConfig, _defaultFont);
        builder.RegisterPopups();
        builder.RegisterInstance(_uiTemplates);
        builder.RegisterInstance(_builtInPopups);
        builder.RegisterPopupCanvas(_popupCanvasTemplate, Transform);
        builder.RegisterInstance(_globalAssetReferences.AudioMixer);
        // The template is placed under this scope's Transform, and the callback below resolves it
        // at once, so the audio source exists before GlobalInstaller plays music on it.
        builder.RegisterTemplate(_globalAudioSource, Transform);
        builder.RegisterBuildCallback(scope => scope.Resolve<GlobalAudioSource>());
        builder.RegisterLoadingScreens(_loadingPresenterManager, Transform);
        builder.RegisterTemplate(_mainCameraTemplate, Transform);
        // Nothing in Configure asks for the camera, so it is resolved here to bring it into being.
        builder.RegisterBuildCallback(scope => scope.Resolve<CameraManager>());
        // Unlike the audio source and the camera, the watermark gets no parent and so does not
        // hang below this scope's Transform.
        builder.RegisterTemplate(_developerWatermarkTemplate, parent: null);
        builder.RegisterBuildCallback(scope => scope.Resolve<DeveloperWatermark>());
        // One serializer for all who ask for it. It writes without indentation and leaves out null
        // members: an object with Id 1 and a null Name becomes {"Id":1}.
        builder.RegisterInstance(
            EngineJsonSerializerFactory.ConstructJsonSerializer(Formatting.None, NullValueHandling.Ignore)
        );
    }
}
