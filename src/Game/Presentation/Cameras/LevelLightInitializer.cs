using Engine.Content;
using Engine.Rendering;
using Engine.Scenes;

namespace RadazUvodarIderezi.Scripts.Presentation;

/// <summary>Has a level begin its evening in another of its lights.</summary>
public sealed class LevelLightInitializer : Component
{
    /// <summary>The name of the one that burns otherwise. Whoever joins after that has changed keeps what he finds.</summary>
    [Serialized]
    internal string _usual = "";

    /// <summary>Sleeps beside it.</summary>
    [Serialized]
    internal string _tonight = "";

    protected override void Start()
    {
        if (Application.Scenes.FindAll<LevelLighting>().Find(light => light.Name == _usual) is { } usual)
        {
            usual.SceneObject.Parent!.Find(_tonight)!.IsActive = true;
            usual.SceneObject.IsActive = false;
        }
    }
}
