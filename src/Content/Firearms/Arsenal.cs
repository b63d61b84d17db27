/*
 * Gathers the firearm designs in one list and makes two sets of model entries from it, plain and
 * close up. Each wraps the build of a design in a lambda, for the entry to call, and files the
 * entry under the design's name.
 */
using Content.Baking;
using Engine.Scenes;

namespace Content.Firearms;

/// <summary>The templates of all firearms, by their names.</summary>
[Package("Firearms")]
internal static class Arsenal
{
    /// <summary>
    /// Stays above Models and CloseUps: static initialisers run from top to bottom, and both read
    /// this list. Two designs of one name would make ToDictionary throw.
    /// </summary>
    public static IReadOnlyList<FirearmDesign> All { get; } =
    [
        Rifles.Drover,
        SubmachineGuns.Tinker,
        Shotguns.Stoker,
        Pistols.Porter,
        Pistols.Clerk,
        Rifles.Weaver,
        Rifles.Milliner,
        Rifles.Chandler,
        SubmachineGuns.Hatter,
        SubmachineGuns.Usher,
        Shotguns.Brewer,
        Shotguns.Mason,
        MachineGuns.Drayman,
        MachineGuns.Bellman,
        LongRifles.Verger,
        LongRifles.Lamplighter,
        Pistols.Auctioneer,
        Pistols.Piper,
    ];

    /// <summary>As others see them.</summary>
    public static IReadOnlyDictionary<string, Entry<SceneObject>> Models { get; } =
        Each("", design => FirearmModel.Build(design, isClose: false));

    /// <summary>In full detail, for a menu's preview.</summary>
    public static IReadOnlyDictionary<string, Entry<SceneObject>> CloseUps { get; } =
        Each("CloseUp", design => FirearmModel.Build(design, isClose: true));

    /// <summary>
    /// Keys carry no suffix, so "Piper" finds the entry Piper in one set and PiperCloseUp in the
    /// other.
    /// </summary>
    private static Dictionary<string, Entry<T>> Each<T>(string suffix, Func<FirearmDesign, T> build)
        where T : EngineObject =>
        All.ToDictionary(design => design.Name, design => new Entry<T>(() => build(design), design.Name + suffix));
}
