using Engine.Net;
using Engine.Scenes;

namespace Support;

public static class Networked
{
    /// <summary>A template with a networked object and these components; gives the first. Names have to differ.</summary>
    public static T Template<T>(string name, T first, params Component[] others)
        where T : Component
    {
        var template = new SceneObject(name);
        template.Add<NetworkObject>();
        template.Add(first);
        Array.ForEach(others, other => template.Add(other));
        return first;
    }
}
