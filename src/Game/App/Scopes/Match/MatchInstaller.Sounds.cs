/*
 * Registers the sound manager, on an object made in code, and the UI sounds with their serialized
 * banks.
 */
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Presentation;

namespace RadazUvodarIderezi.Scripts.App;

public sealed partial class MatchInstaller
{
    [Serialized]
    internal UISounds.Banks _uiSoundBanks = new();

    partial void RegisterSounds(ScopeBuilder builder, Transform scopeTransform)
    {
        // The surface effects need this manager, so they depend on this line.
        builder.RegisterTemplate(new SceneObject(nameof(SoundManager)).Add<SoundManager>(), scopeTransform);
        builder.RegisterInstance(_uiSoundBanks);
        builder.Register<UISounds>().AsSelfAndInterfaces();
    }
}
