using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;

namespace Content.Heist;

/// <summary>What the people of a house hear, and come to see, until they know of the heist anyway.</summary>
internal static class Noises
{
    /// <summary>Minded even by a guard who dozes, or a lure would not work where players learn of it.</summary>
    public const int MindedByAll = -1;

    /// <param name="source">Makes the sound.</param>
    /// <param name="tier">How much attention it takes to mind it.</param>
    public static SceneObject AddNoise<T>(this SceneObject thing, T source, int tier)
        where T : Component, IProduceNoise
    {
        // On an object of its own: it is switched off once everybody knows.
        var noise = thing.AddChild("Noise");
        noise.Add(source);
        noise.Add<Perceived>();
        noise.Add(new SuspiciousItem { _suspiciousTier = tier });
        return noise;
    }
}
