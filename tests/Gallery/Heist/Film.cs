/*
 * Plays a small script against a running match, one verb and its words to a line, so that a scene
 * can be staged from text alone. Filmed reads the script, enters the match named on its first line
 * and waits until the hero is ready, then awaits the lines before "cut" and lets those after it
 * run on by themselves. Play hands the lines one after another to Do, which turns the words into
 * calls on the stage, the hero or somebody in the cast. The cast and the current eye outlast a
 * line, so a name given by "spawn" holds only for the lines below it.
 */
using System.Globalization;
using Engine.Async;
using Engine.Behaviours;
using Engine.Input;
using Engine.Net;
using Engine.Rendering;
using Engine.Scenes;
using Engine.Ui;
using RadazUvodarIderezi.Scripts.Ai;
using RadazUvodarIderezi.Scripts.Heist;
using RadazUvodarIderezi.Scripts.Simulation.Character;
using RadazUvodarIderezi.Scripts.Simulation.Firearm;
using static Engine.Behaviours.Trees;

namespace Gallery.Heist;

/// <summary>Films whatever may happen in a match, from a few lines in the file that VORNAK_FILM names.</summary>
/// <param name="hero">The player's. Others are called by the names that the film gives them, or by their template's.</param>
internal sealed class Film(Stage stage, SceneObject hero)
{
    private const string Sample = """
        MarketrowHeist
        safe
        hide
        put 0 0.5 6
        spawn Sergeant 4 4.25 18 sam
        eye 1.6 2 9.5 6.2 2.6 16.5
        go sam 6 0.5 8
        cut
        """;

    /// <summary>
    /// Find looks here first, so "me" lets "go", "strike" and "follow" take the player himself.
    /// </summary>
    private readonly Dictionary<string, SceneObject> _cast = new() { ["me"] = hero };
    /// <summary>
    /// Kept so that the next "eye" can destroy the camera before it.
    /// </summary>
    private SceneObject? _eye;

    /// <summary>The first line names the queue, and maybe the match to play in its place. Time runs from "cut" on.</summary>
    [GalleryEntry(At = 4)]
    public static async Task Filmed(Stage stage)
    {
        var script = Environment.GetEnvironmentVariable("VORNAK_FILM") is { } path ? File.ReadAllText(path) : Sample;
        // Trimming also takes off carriage returns, and blank lines are dropped, so each entry has
        // at least the one word that line[0] reads.
        var lines = script
            .Split('\n', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)
            .Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ToList();
        // With a single word on the first line the second argument is null, and the queue plays
        // its own match.
        var hero = await LiveMatch.Enter(stage, lines[0][0], lines[0].ElementAtOrDefault(1));
        await Frame.Until(() =>
            hero.Require<CharacterStateMachine>().CurrentState is CharacterState.Ready or CharacterState.Casing
        );
        var film = new Film(stage, hero);
        var cut = lines.FindIndex(line => line[0] == "cut");
        await film.Play(lines[1..cut]);
        // Not awaited, so that the entry ends here and its clock starts while "wait" and "hold"
        // are still going on.
        film.Play(lines[(cut + 1)..]).Forget();
    }

    private async Task Play(List<string[]> lines)
    {
        foreach (var line in lines)
            await Do(line[0], line[1..]);
    }

    private async Task Do(string verb, string[] words)
    {
        var scenes = stage.Application.Scenes;
        var feed = stage.Application.Input.Feed;
        switch (verb)
        {
            case "safe":
                hero.Require<HitPoints>().AddInvulnerability(1e5f);
                break;
            case "hide":
                scenes.FindAll<Canvas>().ForEach(canvas => canvas.Enabled = false);
                break;
            case "loud":
                scenes.FindFirst<GlobalHeistAlertness>()!.GoLoud();
                break;
            case "wait":
                await Frame.Delay(TimeSpan.FromSeconds(Number(words[0])));
                break;
            case "put":
                hero.Put(Place(words));
                break;
            case "look":
                hero.LookAt(Place(words));
                break;
            case "hold":
                // The word must be spelled as in Key, capitals included: "hold T 1.5" presses T
                // for a second and a half, and the next line waits for the release.
                feed.Press(Enum.Parse<Key>(words[0]));
                await Frame.Delay(TimeSpan.FromSeconds(Number(words[1])));
                feed.Release(Enum.Parse<Key>(words[0]));
                break;
            case "use":
                // Names may hold spaces, so the words are joined again: "use vault door" seeks
                // exactly "vault door", and throws if nothing has that name.
                scenes
                    .FindAll<Interactable>()
                    .First(thing => thing.Name == string.Join(' ', words))
                    .OnInteractionFinish(hero.Require<Interactor>(), 0);
                break;
            case "spawn":
                // The words are template, three coordinates and name: "spawn Sergeant 4 4.25 18
                // sam" stands a Sergeant at (4, 4.25, 18) as "sam". A name used twice means the
                // later one.
                _cast[words[4]] = FightScenes.Spawn(stage, hero, words[0], Place(words[1..]));
                break;
            case "go":
                // The wait comes after the move, so that the tree does not finish on arrival.
                Find(words[0])
                    .Require<BehaviourTreeOwner>()
                    .Switch(
                        BehaviourTree.Of(
                            "Goes",
                            Sequence(new MoveToPos { TargetPosition = Place(words[1..]) }, Wait(1000))
                        )
                    );
                break;
            case "strike":
                FightScenes.Strike(Find(words[0]));
                break;
            case "follow":
                Shadow.Follow(stage, Find(words[0]));
                break;
            case "eye":
                _eye?.Destroy();
                _eye = stage.Create("Eye");
                _eye.Add(new Camera { Order = 100 });
                _eye.Transform.Position = Place(words);
                // Six numbers, the first three for the place and the last three for the point
                // looked at. The place is set first, because the direction depends on it.
                _eye.Transform.LookAt(Place(words[3..]));
                break;
            default:
                throw new ArgumentException($"No film knows how to '{verb}'.");
        }
    }

    /// <summary>Of several with one template the nearest.</summary>
    private SceneObject Find(string name) =>
        _cast.GetValueOrDefault(name)
        ?? hero.Require<NetworkObject>()
            .Runner.GetAllBehaviours(new List<AiAgent>())
            .Select(agent => agent.SceneObject)
            .Where(each => each != hero && each.Name.StartsWith(name, StringComparison.Ordinal))
            .MinBy(each => Vector3.Distance(each.Transform.Position, hero.Transform.Position))
        ?? throw new ArgumentException($"Nobody here is called '{name}'.");

    /// <summary>
    /// Reads the first three words and ignores the rest, which "spawn" and "eye" rely on.
    /// </summary>
    private static Vector3 Place(string[] words) => new(Number(words[0]), Number(words[1]), Number(words[2]));

    /// <summary>
    /// The invariant culture reads "0.5" alike on machines whose own language writes a comma.
    /// </summary>
    private static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);
}
