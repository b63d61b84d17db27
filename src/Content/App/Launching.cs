/*
 * Makes the networked object that carries the MatchAuthenticator; the match launcher receives its
 * NetworkObject as a template.
 */
using Content.Baking;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.Match;

namespace Content.App;

[Package("Match")]
internal static class Launching
{
    public static Entry<NetworkObject> Authenticator { get; } =
        new(() =>
        {
            var root = new SceneObject(nameof(MatchAuthenticator)).Add<NetworkObject>();
            root.SceneObject.Add<MatchAuthenticator>();
            return root;
        });
}
