/*
 * Checks how a level's probe coefficients and lightmaps change while it runs. The constructor
 * gives each test an application with one LevelLighting that has two rooms. A test then drives
 * that lighting through the probe manipulator, a flickering fuse box or a change of detail level,
 * and reads the result back from the rooms in _level. Changes may take effect only as frames pass,
 * so the order of steps and checks matters.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Legacy.Arcade;
using Legacy.Lighting;
using Legacy.Rooms;
using Legacy.Streaming;
using static Legacy.Rooms.LODDefs;

namespace Legacy.Tests.Lighting;

public sealed class LightTests : IDisposable
{
    private readonly TestApplication _test = new();
    private readonly LevelLighting _level;

    public LightTests() =>
        _level = _test.Create().Add(new LevelLighting { Lightmaps = [new()], Rooms = [MakeRoom(0), MakeRoom(5)] });

    public void Dispose() => _test.Dispose();

    [Fact]
    public void Probes_change_together_at_the_end_of_a_frame()
    {
        var probes = _test.Create().Add<LightProbeManipulator>();
        _test.Step();
        probes.Count.ShouldBe(2);
        var light = new LightProbe();
        light.AddLight(Vector3.UnitY, Vector3.One);
        // Each room holds a grid of one probe, so index 1, counted through the whole level, is the
        // only probe of the second room. The write must not show before the next step.
        probes.SetProbeCoefficients(1, light);
        _level.Rooms[1].Probes.Probes[0][0].ShouldBe(Vector3.Zero);
        _test.Step();
        _level.Rooms[1].Probes.Probes[0][0].ShouldBe(new(0.25f));
        _level.Rooms[0].Probes.Probes[0][0].ShouldBe(Vector3.Zero);
    }

    [Fact]
    public void A_loose_contact_dims_its_room()
    {
        // Starting from one makes the dimmed value equal to the factor itself.
        _level.Rooms[0].Probes.Probes[0][0] = Vector3.One;
        var corner = Corner.Of(FuseBox.LooseContact).Build();
        corner.Transform.Position = default;
        var tube = _test.Application.Scenes.Active.Add(corner).Find("Tube")!.Require<MeshRenderer>();
        float Light() => _level.Rooms[0].Probes.Probes[0][0].X;

        _test.StepUntil(() => !tube.Enabled);
        _test.StepUntil(() => tube.Enabled);
        // The second time off is the one that counts: a dimming that was not undone in between
        // would give 0.55 * 0.55, about 0.30, instead of 0.55.
        _test.StepUntil(() => !tube.Enabled);
        Light().ShouldBe(0.55f, 1e-5);
        _test.StepUntil(() => tube.Enabled);
        Light().ShouldBe(1, 1e-5);
    }

    [Fact]
    public void Below_its_best_a_level_takes_its_cheaper_light()
    {
        // Holds eight values for each colour, one colour after the other: 1 to 8, 9 to 16, 17 to
        // 24. The eighth coefficient is therefore (8, 16, 24), and the ninth, which has no stored
        // value, must come out as zero.
        var stored = new SphericalHarmonicsL2Serializable
        {
            m_SphericalHarmonics = [.. Enumerable.Range(1, 24).Select(value => (float)value)],
        };
        var cheap = new SurfaceNormalLightmapData
        {
            m_ColorLightmaps = [new Texture(1, 1, [Color.White])],
            m_SurfaceNormalLightmaps = [null],
            m_Probes = new() { m_SphericalHarmonics = [stored, stored] },
        };
        // Only the medium bundle can be read; a request for another path fails, which the step
        // down to Low relies on.
        PackagedContent.Current.Read = path =>
            path.EndsWith(Path.Combine("lightmapdata", "arcade.medium"))
                ? Task.FromResult(BundleFile.Write(cheap, cheap.m_ColorLightmaps[0]!))
                : Task.FromException<byte[]>(new FileNotFoundException());
        var quality = _test.Create().Add<Quality>();
        quality.SetCurrentEffectLOD(LOD.Ultra);
        _test.Create().Add(new LightMapSwitcher { m_Path = "Arcade" });
        _test.Step();
        // Kept to show later that going back to Ultra restores this very light.
        var own = _level.Lightmaps;

        quality.SetCurrentEffectLOD(LOD.Medium);
        _level.Lightmaps[0].Color!.Pixels.ShouldBe([Color.White]);
        (_level.Rooms[1].Probes.Probes[0][7], _level.Rooms[1].Probes.Probes[0][8]).ShouldBe(
            (new(8, 16, 24), Vector3.Zero)
        );

        var before = _level.Lightmaps;
        quality.SetCurrentEffectLOD(LOD.Low);
        // A bundle that fails to load leaves the medium light in place and reports an error.
        _level.Lightmaps.ShouldBe(before);
        _test.TakeErrors().ShouldBe(["Failed to load Low Light Maps! arcade.low"]);

        quality.SetCurrentEffectLOD(LOD.Ultra);
        _level.Lightmaps.ShouldBe(own);
        _level.Rooms[1].Probes.Probes[0][7].ShouldBe(Vector3.Zero);
    }

    private static Room MakeRoom(float x)
    {
        var box = Bounds.Around(new(x, 0, 0), Vector3.One);
        return new() { Bounds = box, Probes = new(box, 1, 1, 1) };
    }

    private sealed class Quality : LODManager
    {
        protected override void UpdateCameras(bool inWantDepth, bool inWantDepthNormal) { }
    }
}
