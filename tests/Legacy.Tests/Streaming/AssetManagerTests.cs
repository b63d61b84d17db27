/*
 * Checks in which order AssetManager serves requests for bundles, how it treats what they depend
 * on, and how the arcade's prizes follow the chosen model quality. Offer registers a bundle and
 * lists it in _weapons, Ask requests it, and the callback adds the name of what arrived to _heard,
 * or "-" for nothing. The tests then compare the order in _heard. Nothing arrives during Ask
 * itself, so the application has to be stepped in between.
 */
using Engine.Rendering;
using Engine.Scenes;
using Legacy.Arcade;
using Legacy.Rooms;
using Legacy.Streaming;
using static Legacy.Rooms.LODDefs;
using static Legacy.Streaming.AssetManagerData;

namespace Legacy.Tests.Streaming;

public sealed class AssetManagerTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly AssetBundleList _weapons = new();
    private readonly List<string> _heard = [];

    /// <summary>
    /// The list for weapons stands second, behind an empty place, and requests for
    /// AssetType.Weapons have to find it there. It is still empty now: Offer fills the same object
    /// later.
    /// </summary>
    public AssetManagerTests() =>
        _test
            .Create()
            .Add(new AssetManager { m_AssetManagerData = new() { m_AllAssetBundlesList = [null, _weapons] } });

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Files_load_one_after_another_by_priority_and_once_for_all_who_ask()
    {
        Offer("Knife", low: "Knife");
        Offer("Bow", low: "Bow");
        Offer("Sword", low: "Sword");
        // This one starts at once as nothing else is loading, so even the urgent requests below
        // cannot overtake it.
        Ask("Knife", Priority.Low);
        Ask("Bow", Priority.Low);
        Ask("Sword", Priority.Urgent);
        // Bow is already waiting with low priority. The second request raises it and shares its
        // load, so both callbacks come together, after Sword, which was urgent earlier. Ultra has
        // no file of its own here and is served from the only one there is.
        Ask("Bow", Priority.Urgent, LOD.Ultra);
        _heard.ShouldBeEmpty();

        _test.Step(40);
        _heard.ShouldBe(["Knife", "Sword", "Bow", "Bow"]);
    }

    [Fact]
    public void What_a_file_depends_on_loads_first_though_it_was_less_urgent_before()
    {
        Offer("Steel", low: "Steel");
        Offer("Knife", low: "Knife", needs: ["Steel"]);
        Offer("Broken", low: "Broken", needs: ["Steel", "Missing"]);
        Offer("Bow", low: "Bow");
        Ask("Bow", Priority.High);
        // Steel waits with low priority until Knife, which needs it, is asked for urgently. It
        // then has to move ahead of Knife, but not ahead of Bow, which is already loading.
        Ask("Steel", Priority.Low, asDependency: true);
        Ask("Knife", Priority.Urgent);
        _test.Step(40);
        _heard.ShouldBe(["Bow", "Steel", "Knife"]);

        // Steel can be had but Missing was never offered, so one of two dependencies is there, the
        // "1 vs 2" of the second error. The callback still comes, with null.
        Ask("Broken", Priority.Urgent);
        _test.Step(40);
        _heard[^1].ShouldBe("-");
        var errors = _test.TakeErrors();
        errors[0].ShouldStartWith("Can't load Asset (WWW error): Weapons/Missing.bundle\n");
        errors[1]
            .ShouldBe(
                "Loading Asset Failed (Dependency Error): Weapons/Broken.bundle | Texture | Invalid number of dependencies: 1 vs 2"
            );

        // The next one is not held up, and nobody is told twice.
        Ask("Knife", Priority.Low);
        _test.Step(40);
        // Three names from the first round, the "-" of Broken and this last Knife make five.
        _heard.Count.ShouldBe(5);
    }

    [Fact]
    public void The_arcades_prizes_are_as_fine_as_its_models()
    {
        var quality = _test.Create().Add<Quality>();
        var shelf = _test.Application.Scenes.Active.Add(Corner.Of(PrizeShelf.Prizes).Build());
        var prize = shelf.Find("Duck")!.Require<MeshRenderer>();
        // The shelf is built without waiting for its models, so the mesh is empty until the bundle
        // has arrived.
        prize.Mesh.ShouldBeNull();
        _test.StepUntil(() => prize.Mesh?.Name == "DuckHigh", seconds: 2);

        quality.SetCurrentModelLOD(LOD.Medium);
        _test.StepUntil(() => prize.Mesh?.Name == "DuckLow", seconds: 2);

        // Whoever cannot decide gets what he chose last, whatever arrives last.
        quality.SetCurrentModelLOD(LOD.High);
        quality.SetCurrentModelLOD(LOD.Medium);
        quality.SetCurrentModelLOD(LOD.High);
        // A fixed time instead of StepUntil, because DuckHigh must still be there after all loads
        // have had time to arrive, and not just at some moment in between.
        _test.Pass(3);
        prize.Mesh!.Name.ShouldBe("DuckHigh");
    }

    /// <summary>
    /// Makes a bundle with a single texture and lists it under the given name with four files, of
    /// which only the first is filled in. The needs are mere names, so an asset can depend on one
    /// that was never offered, as Broken does.
    /// </summary>
    private void Offer(string name, string low, params string[] needs)
    {
        Resources.Current.Add($"Weapons/{low}.bundle", new AssetBundle { m_Assets = [new Texture { Name = low }] });
        _weapons.m_AssetHolderList.Add(
            new()
            {
                m_AssetName = name,
                m_AssetFiles =
                [
                    new()
                    {
                        m_AssetFile = low,
                        m_Dependencies =
                        [
                            .. needs.Select(need => new Dependency
                            {
                                m_AssetType = AssetType.Weapons,
                                m_AssetName = need,
                            }),
                        ],
                    },
                    new(),
                    new(),
                    new(),
                ],
            }
        );
    }

    /// <param name="name">Of the asset.</param>
    /// <param name="priority">Of the request.</param>
    /// <param name="quality">At which it is wanted.</param>
    /// <param name="asDependency">As any kind of asset, like what others depend on.</param>
    private void Ask(string name, Priority priority, LOD quality = LOD.Medium, bool asDependency = false)
    {
        // The two branches differ only in the type argument. A request for any EngineObject has to
        // share its load with one that comes from a dependency.
        if (asDependency)
        {
            AssetManager.GetAssetFromAssetBundle<EngineObject>(AssetType.Weapons, name, quality, priority, Hear);
        }
        else
        {
            AssetManager.GetAssetFromAssetBundle<Texture>(AssetType.Weapons, name, quality, priority, Hear);
        }

        void Hear(EngineObject? asset) => _heard.Add(asset?.Name ?? "-");
    }

    /// <summary>
    /// Gives the test an LODManager it can add to the scene. The cameras are left alone, as only
    /// the model quality is changed here.
    /// </summary>
    private sealed class Quality : LODManager
    {
        protected override void UpdateCameras(bool inWantDepth, bool inWantDepthNormal) { }
    }
}
