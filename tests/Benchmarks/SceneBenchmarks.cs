/*
 * Times the engine's building blocks without a window: starting an application, copying and
 * stepping scene objects, resolving from a scope, and baking and loading packages. Run goes
 * through them in turn, and those that need an application get a fresh one from InApplication.
 * Figures ending in "first" are taken before the repeated ones, because they include work that is
 * done only once per process. The small component and asset classes at the end are the test data.
 */
using Content.Baking;
using Engine;
using Engine.Content;
using Engine.Injection;
using Engine.Scenes;
using Engine.Time;
using Support;

namespace Benchmarks;

/// <summary>What the scene graph, the scopes and the packages cost.</summary>
internal static class SceneBenchmarks
{
    [Benchmark("scenes")]
    public static void Run()
    {
        Milliseconds("application_start_first", () => new Application().Dispose());
        Figures.Time("application_start", () => new Application().Dispose());
        InApplication(Instantiating);
        InApplication(Frames);
        InApplication(_ => Scopes());
        Packages();
    }

    private static void Instantiating(Application application)
    {
        // 25 leaders with nine followers each make 250 objects, and Equip gives each a Spinner and
        // two Markers.
        var template = new SceneObject("Crew");
        for (var group = 0; group < 25; group++)
        {
            var leader = Equip(template.AddChild("Leader"));
            Enumerable.Range(0, 9).ToList().ForEach(_ => Equip(leader.AddChild("Follower")));
        }

        Milliseconds("instantiate_1000_components_first", () => template.Instantiate().DestroyImmediate());
        Figures.Time("instantiate_and_destroy_1000_components", () => template.Instantiate().DestroyImmediate());
        // Only Instantiate is inside the timed call. The copy is destroyed outside it, so that
        // copies neither pile up nor add to the figure.
        var alone = Median(
            1000,
            () =>
            {
                SceneObject instance = null!;
                var time = Figures.Once(() => instance = template.Instantiate());
                instance.DestroyImmediate();
                return time;
            }
        );
        Figures.Print("instantiate_1000_components", alone.TotalMicroseconds, "us");

        static SceneObject Equip(SceneObject member)
        {
            // The initialiser runs first, so the Spinner is added before the Marker that refers to
            // it. These references point into the template's own tree, which gives the copying
            // something to resolve.
            member.Add(new Marker { _spinner = member.Add<Spinner>(), _places = [member, member.Root] });
            return member.Add<Marker>().SceneObject;
        }
    }

    private static void Frames(Application application)
    {
        foreach (var index in Enumerable.Range(0, 5000))
        {
            // The first 500 props get a Spinner, which has an Update; the other 4500 get a Marker,
            // which has none.
            application.Scenes.Create("Prop").Add<Component>(index < 500 ? new Spinner() : new Marker());
        }

        Figures.Time("frame_10000_components_500_updating", () => application.Step(TickLoop.Seconds));
    }

    private static void Scopes()
    {
        Scope root = null!;
        // Covers building, registering and the first resolve. It also assigns root, which the next
        // measurement needs.
        Milliseconds(
            "scope_first",
            () => (root = Scope.Build("Root", builder => builder.Register<Table>())).Resolve<Table>()
        );
        Figures.Time("scope_resolve", () => root.Resolve<Table>());
    }

    private static void Packages()
    {
        using var folder = new TemporaryFolder();
        List<Entry<Table>> entries = [];
        foreach (var index in Enumerable.Range(0, 2000))
        {
            // Ten packages of 200 tables. Each table refers to the one before it, except every
            // tenth, so chains of ten run across packages: table 23 in P3 points to 22 in P2, and
            // 20 points to nothing.
            var table = new Table
            {
                _steps = [.. Enumerable.Range(0, 50).Select(step => (float)step * index)],
                _costs = { ["cash"] = index, ["gold"] = 2 * index },
                _previous = index % 10 > 0 ? entries[^1].Value : null,
            };
            entries.Add(new(() => table, $"{index}") { Package = $"P{index % 10}" });
        }

        Milliseconds("bake_2000_assets", Bake);
        // Same entries and same folder as the bake before. Median runs it twenty times, drops the
        // first ten and takes the sixth quickest of the rest.
        Figures.Print("bake_2000_unchanged_assets", Median(10, () => Figures.Once(Bake)).TotalMilliseconds, "ms");
        Figures.Print(
            "package_size",
            new DirectoryInfo(folder.Path).GetFiles("*.bundle").Sum(file => file.Length) / 1024.0,
            "KiB"
        );
        // Needs the bundles baked above. Every run has its own application, so no run finds assets
        // that an earlier one loaded.
        Milliseconds("load_2000_assets_first", () => InApplication(LoadAll));
        Figures.Print(
            "load_2000_assets",
            Median(10, () => Figures.Once(() => InApplication(LoadAll))).TotalMilliseconds,
            "ms"
        );

        void Bake() => Baker.Bake(entries, folder.Path);

        void LoadAll(Application application)
        {
            application.Content.Local = new FolderSource(folder.Path);
            var all = Task.WhenAll(entries.ConvertAll(entry => application.Content.LoadAsync(entry.Reference)));
            // Steps the application while the loads are under way instead of blocking the thread
            // that steps it.
            while (!all.IsCompleted)
            {
                application.Step(TickLoop.Seconds);
            }

            // A failed load also counts as completed, and Wait is what throws its error.
            all.Wait();
        }
    }

    private static void InApplication(Action<Application> work)
    {
        using var application = new Application();
        // Left before the application is disposed, as using declarations end in reverse order.
        using var visit = application.Enter();
        work(application);
    }

    private static void Milliseconds(string name, Action work) =>
        Figures.Print(name, Figures.Once(work).TotalMilliseconds, "ms");

    /// <summary>Of so many calls, after as many to warm up.</summary>
    private static TimeSpan Median(int count, Func<TimeSpan> measure) =>
        Enumerable.Range(0, 2 * count).Select(_ => measure()).ToList()[count..].Order().ElementAt(count / 2);

    private sealed class Spinner : Component
    {
        [Serialized]
        internal float _speed = 90;

        private float _angle;

        protected override void Update() => _angle += _speed;
    }

    private sealed class Marker : Component
    {
        [Serialized]
        internal Spinner? _spinner;

        [Serialized]
        internal SceneObject[] _places = [];
    }

    private sealed class Table : DataAsset
    {
        [Serialized]
        internal float[] _steps = [];

        [Serialized]
        internal Dictionary<string, int> _costs = [];

        [Serialized]
        internal Table? _previous;
    }
}
