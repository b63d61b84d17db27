using Engine.Scenes;

namespace Legacy;

public static class Extensions
{
    /// <summary>The names from the root of the hierarchy down to the object, each after a slash.</summary>
    public static string GetPath(this Transform inCurrent) => "/" + inCurrent.SceneObject.Path;

    public static void SetLayer(this SceneObject inGO, PhysX.Layers inLayer, bool inRecursively)
    {
        inGO.Layer = (int)inLayer;
        if (!inRecursively)
        {
            return;
        }

        foreach (var child in inGO.Children)
        {
            child.SetLayer(inLayer, inRecursively: true);
        }
    }
}
