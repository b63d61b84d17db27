/*
 * Starts the game offline from its first scene, waits for the player's hero and gives the scenes
 * simple ways to place and turn him. Enter leaves a callback that picks the match, loads the first
 * scene, and then asks frame by frame until the hero exists and may move. Put, LookAt and Turn
 * work on the hero it answers, and LookAt goes through Turn.
 */
using BackendData;
using Engine.Async;
using Engine.Content;
using Engine.Injection;
using Engine.Mathematics;
using Engine.Net;
using Engine.Scenes;
using RadazUvodarIderezi.Scripts.App;
using RadazUvodarIderezi.Scripts.Content;
using RadazUvodarIderezi.Scripts.Core;
using RadazUvodarIderezi.Scripts.Match;
using RadazUvodarIderezi.Scripts.Simulation.Character;

namespace Gallery.Heist;

/// <summary>The game itself, for pictures of what only a running match has.</summary>
internal static class LiveMatch
{
    /// <summary>
    /// LookAt adds this to the hero's position, which is taken to be at his feet.
    /// </summary>
    private const float EyeHeight = 1.6f;

    /// <summary>Answers the player's hero as soon as he can move.</summary>
    /// <param name="playing">The match to play in the queue's place, where a newcomer has not unlocked its own yet.</param>
    /// <param name="isAlone">Leaves the other seats empty.</param>
    public static async Task<SceneObject> Enter(Stage stage, string queue, string? playing = null, bool isAlone = false)
    {
        var application = stage.Application;
        stage.StartServices();
        var first = application.Facility<FirstMatch>();
        first.SkipsQuestions = true;
        // Only stored here and run later with the game's own scope, so it has to be set before the
        // first scene loads.
        first.Choose = scope =>
        {
            // Skipped if the queue is unknown or names no match, and then the queue is played as
            // it is.
            if (playing is not null && Queues.Find(queue)?.MatchConfigId is { } usual)
            {
                var (shown, hidden) = (Load(scope, playing), Load(scope, usual));
                // The loaded asset itself is changed, and keeps its own id, so that looking up the
                // queue's usual id leads to the other match.
                hidden.MatchConfig = shown.MatchConfig with { Id = hidden.MatchConfig.Id };
            }

            if (isAlone && Queues.Find(queue)?.MatchConfigId is { } crowded)
            {
                var played = Load(scope, crowded);
                played.MatchConfig = played.MatchConfig with
                {
                    HeroCharacterSpawnMode = HeroCharacterSpawnMode.SpawnOnDemand,
                };
            }

            return scope.Resolve<QuickMatch>().Find(queue, isOnline: false);
        };
        application.LoadFirstScene();

        var hero = default(SceneObject);
        await Frame.Until(() => (hero = FindHero()) is not null);
        return hero!;

        MatchConfigAsset Load(Scope scope, string id) =>
            application
                .Content.Load<MatchConfigAsset>(scope.Resolve<AssetLookup>().GetAssetReference<MatchConfigAsset>(id))
                .Value;

        // Null at whatever is still missing, be it match, mode, permission to move or player,
        // which keeps the wait above going.
        SceneObject? FindHero() =>
            application.Scenes.FindFirst<MatchScope>()?.Container is { } match
            && match.Resolve<Locator<MatchMode>>().TryGetInstance(out var mode)
            && mode.MatchStatePermitsMovement
            && match.Resolve<Locator<LocalPlayerComponents>>().TryGetInstance(out var player)
                ? player.SceneObject
                : null;
    }

    public static void Put(this SceneObject hero, Vector3 place) =>
        hero.Require<CharacterMovement>()._kcc.SetPosition(place);

    public static void LookAt(this SceneObject hero, Vector3 point)
    {
        // From the eyes to the point. With the hero at the origin, (5, 1.6, 0) gives heading 90
        // and pitch 0, while (0, 6.6, 5) gives heading 0 and pitch -45: looking up is negative.
        var way = point - hero.Transform.Position - new Vector3(0, EyeHeight, 0);
        hero.Turn(
            float.RadiansToDegrees(MathF.Atan2(way.X, way.Z)),
            -float.RadiansToDegrees(MathF.Atan2(way.Y, way.Flat.Length()))
        );
    }

    /// <summary>
    /// Both angles are in degrees, and the controller takes the pitch first.
    /// </summary>
    public static void Turn(this SceneObject character, float heading, float pitch = 0) =>
        character.Require<NetworkCharacter>().Controller.SetLookRotation(pitch, heading);
}
