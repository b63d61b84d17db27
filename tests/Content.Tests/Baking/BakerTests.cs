/*
 * Tests what a bake writes, what it refuses, and how entries that depend on each other are built.
 * Workshop supplies sound content for the test of rewriting, while Faulty holds small broken
 * objects, each under the words that its error must contain. The private types at the end exist to
 * provoke particular faults. Output goes to a temporary folder of each test, so an empty folder
 * proves that nothing was written.
 */
using Content.Baking;
using Engine.Content;
using Engine.Scenes;
using Engine.Tests.Content;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Content.Tests.Baking;

public sealed class BakerTests : IDisposable
{
    /// <summary>
    /// The values are functions, so that each test builds its faulty object anew and inside the
    /// bake, where errors are gathered. The key is also the test's argument.
    /// </summary>
    private static readonly Dictionary<string, Func<EngineObject>> Faulty = new()
    {
        ["Mount._battery is not set"] = () => new SceneObject("Wall").Add<Mount>(),
        ["Tuning._next refers to a Battery that is on no object"] = () => new Tuning { _next = new Battery() },
        ["which names no entry"] = () => new SceneObject("A").Add(new Drill { _anything = new AssetReference("0f") }),
        ["it must be the root of a template"] = () => new SceneObject("A").AddChild("B"),
        ["Too few stages"] = () => new Tuning { _next = new Stages() },
        ["names the sound 'Slma', which is not in Gate"] = () =>
            new SceneObject("Gate").Add(
                new SpawnSound
                {
                    _sounds = new() { Name = "Gate" },
                    _soundName = "Slma",
                }
            ),
        ["was changed after it had been built"] = () => new Restless(),
    };

    private readonly TemporaryFolder _folder = new();

    public static TheoryData<string> Faults => [.. Faulty.Keys];

    public void Dispose() => _folder.Dispose();

    [Fact]
    public void Only_the_package_that_has_changed_is_written_again()
    {
        var first = new Workshop().BakeInto(_folder.Path);
        new Workshop().BakeInto(_folder.Path).ShouldBeEmpty();

        var changed = new Workshop(speed: 2).BakeInto(_folder.Path);

        changed.ShouldHaveSingleItem().Name.ShouldStartWith("Shared-");
        // As many bundles as after the first bake means that the outdated one did not stay behind
        // next to its replacement.
        Directory.GetFiles(_folder.Path, "*.bundle").Length.ShouldBe(first.Count);
        // Damage to a bundle whose inputs are unchanged must be noticed too, and the package
        // written again with the same hash.
        File.WriteAllText(_folder[changed[0].FileName], "damaged");
        new Workshop(speed: 2).BakeInto(_folder.Path).ShouldHaveSingleItem().Hash.ShouldBe(changed[0].Hash);
    }

    [Theory]
    [MemberData(nameof(Faults))]
    public void Faulty_content_is_reported_once_and_nothing_is_written(string fault)
    {
        var broken = new Entry<EngineObject>(Faulty[fault], "Broken") { Package = "P" };
        // This entry reaches the broken one a second time. The fault must still appear once, which
        // the single line of the message shows.
        var user = new Entry<Tuning>(() => new() { _next = broken.Value }, "User") { Package = "P" };

        var message = Should.Throw<ContentException>(() => Baker.Bake([broken, user], _folder.Path)).Message;

        message.Split('\n').ShouldHaveSingleItem().ShouldContain(fault);
        Directory.GetFiles(_folder.Path).ShouldBeEmpty();
    }

    [Fact]
    public async Task Entries_that_need_each_other_fail_even_when_two_threads_build_them()
    {
        // Holds each build until the other has begun, so that each thread owns one entry when it
        // asks for the other's. Without it one thread could build both, and the cycle would show
        // up on a single thread.
        using var bothBegun = new Barrier(2);
        var entries = new Entry<Tuning>[2];
        foreach (var i in new[] { 0, 1 })
        {
            // The other entry is looked up only when the build runs, by which time both places of
            // the array are filled. SignalAndWait without a time limit returns true, so the first
            // branch is the one taken.
            entries[i] = new(
                () => bothBegun.SignalAndWait(-1) ? new() { _next = entries[1 - i].Value } : new(),
                $"E{i}"
            );
        }

        var builds = Task.WhenAll(
            entries.Select(entry => Task.Factory.StartNew(() => entry.Value, TaskCreationOptions.LongRunning))
        );

        (await Should.ThrowAsync<ContentException>(builds)).Message.ShouldContain("which needs it");
    }

    private sealed class Mount : Component
    {
        [AutoGet]
        internal Battery _battery = null!;
    }

    private sealed class Restless : DataAsset, ISerializationHooks
    {
        [Serialized]
        internal int _saves;

        /// <summary>
        /// Saving changes the object's own data, which provokes the error about a change after
        /// building.
        /// </summary>
        public void OnBeforeSave() => _saves++;

        public void OnAfterLoad() { }
    }

    private sealed class Stages : DataAsset, IValidated
    {
        public void OnValidate() => throw new ContentException("Too few stages.");
    }
}
