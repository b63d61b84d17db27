/*
 * Draws small scenes through SceneDrawer into a window of 64 by 64 pixels and judges them by a few
 * points of the picture and by the rendering statistics. Most tests place copies of one shared
 * square with Square, then call Hues, which draws a frame and returns one letter per point.
 * Statistics are read after a draw, as they describe what was drawn last. The constructor builds
 * the window and the main camera for each test, and Dispose also fails a test that left an OpenGL
 * error behind.
 */
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using Silk.NET.OpenGL;
using Texture = Engine.Rendering.Texture;

namespace Engine.Desktop.Tests.Rendering;

/// <summary>The camera stands at the origin and looks along z; two metres ahead, a metre is 16 pixels.</summary>
public sealed class SceneDrawerTests : IDisposable
{
    private const int Size = 64;

    private static readonly Color Red = new(1, 0, 0),
        Green = new(0, 1, 0),
        Blue = new(0, 0, 1);

    private readonly TestApplication _game = new();
    private readonly TestWindow _window;
    private readonly Camera _camera;
    /// <summary>
    /// A square of one metre whose normals point back at the camera. Texture row 0 is at the top,
    /// and the diagonal runs from top left to bottom right, so indices 0 to 2 are the upper right
    /// half. Tests may alter it freely, since xUnit creates a new instance of the class for each
    /// test.
    /// </summary>
    private readonly Mesh _square = new()
    {
        Positions = [new(-0.5f, 0.5f, 0), new(0.5f, 0.5f, 0), new(0.5f, -0.5f, 0), new(-0.5f, -0.5f, 0)],
        Normals = [.. Enumerable.Repeat(-Vector3.UnitZ, 4)],
        Uvs = [new(0, 0), new(1, 0), new(1, 1), new(0, 1)],
        Indices = [0, 1, 2, 0, 2, 3],
    };

    public SceneDrawerTests()
    {
        _window = new TestWindow(_game, Size, Size, [(application, context) => new SceneDrawer(application, context)]);
        // With 90 degrees the view reaches 2 metres to either side at a distance of 2, so 4 metres
        // fill 64 pixels; this is where the 16 pixels per metre in Hues come from.
        _camera = _game.Create("Camera").Add(new Camera { FieldOfView = 90 });
    }

    private RenderStatistics Statistics => _game.Application.Rendering.Statistics;

    public void Dispose()
    {
        // The error is read while the context still exists but checked last, so that the window
        // and the game are disposed even if the check fails.
        var error = _window.Host.Graphics!.Gl.GetError();
        _window.Dispose();
        _game.Dispose();
        error.ShouldBe(GLEnum.NoError);
    }

    [Fact]
    public void Fronts_are_drawn_upright_also_when_mirrored_and_backs_are_not()
    {
        // Red and green are the top row, blue the bottom one, so the letters reveal a picture that
        // is upside down or swapped left to right.
        var picture = new Material("Picture", Shaders.Unlit)
        {
            Albedo = new Texture(2, 2, [Red, Green, Blue, Blue]) { Repeats = false },
        };
        Square(0, 0, picture);
        Square(0, 1.2f, picture).Transform.LocalScale = new Vector3(-1, 1, 1);
        // Turned by 180 degrees, this square shows its back and must leave its place dark. The
        // mirrored one above stays visible, with green where the first has red.
        Square(0, -1.2f, picture).Transform.Rotation = Quaternion.Euler(0, 180);

        Hues((-0.35f, 0.35f), (0.35f, 0.35f), (0, -0.35f), (-0.35f, 1.55f), (0, -1.2f)).ShouldBe("RGBG-");
    }

    [Fact]
    public void Like_things_share_a_draw_call_unless_one_overrides_and_the_unseen_are_left_out()
    {
        var paint = Flat(Red);
        var row = Enumerable.Range(-1, 3).Select(x => Square(x * 1.2f, 0, paint)).ToList();
        // At x = 9 this is far outside the view, which ends at 2 metres there, so it must neither
        // be counted nor raise WillRender.
        var aside = Square(9, 0, paint);
        var heard = new List<Camera>();
        row[0].WillRender += heard.Add;
        aside.WillRender += heard.Add;

        Hues((-1.2f, 0), (0, 0), (1.2f, 0)).ShouldBe("RRR");
        (Statistics[RenderPass.Scene].DrawCalls, Statistics[RenderPass.Scene].Triangles).ShouldBe((1, 6));
        (row[0].IsVisible, aside.IsVisible).ShouldBe((true, false));
        heard.ShouldBe([_camera]);

        // The override belongs to one renderer, so the neighbours that share its material stay
        // red.
        row[1].Overrides.SetColor(Material.ColorName, Green);
        Hues((-1.2f, 0), (0, 0), (1.2f, 0)).ShouldBe("RGR");
    }

    [Fact]
    public void A_simpler_mesh_is_drawn_from_afar_but_not_through_a_telescope_and_swaying_changes_nothing()
    {
        _square.FromAfar = HalfSquare();
        Square(0, 0, Flat(Red));

        // The same distance of 6.5 gives two triangles or one, depending on the form drawn before.
        // The change to the simpler form has happened by 7.5 and the way back by 5.5, so swaying
        // in between does not make the mesh flicker.
        TrianglesFrom(6.5f).ShouldBe(2);
        TrianglesFrom(7.5f).ShouldBe(1);
        TrianglesFrom(6.5f).ShouldBe(1);
        TrianglesFrom(5.5f).ShouldBe(2);
        TrianglesFrom(6.5f).ShouldBe(2);
        // A view of 20 degrees magnifies: the square at 9 metres looks as large as at about 1.6
        // metres with 90 degrees, so the full form must stay.
        _camera.FieldOfView = 20;
        TrianglesFrom(9).ShouldBe(2);

        int TrianglesFrom(float distance)
        {
            _camera.Transform.Position = new Vector3(0, 0, 2 - distance);
            _window.Draw();
            return Statistics[RenderPass.Scene].Triangles;
        }
    }

    [Fact]
    public void Each_part_of_a_room_changes_its_form_by_itself()
    {
        // Two squares, one farther away, each with a simpler form.
        _square.Positions = Array.ConvertAll(_square.Positions, point => point + 2 * Vector3.UnitZ);
        // Lays out 18 indices: 0 to 5 and 9 to 14 are full squares, 6 to 8 and 15 to 17 their
        // simpler forms of one triangle. The right side is evaluated before the assignment, so
        // both spreads see the old six indices.
        _square.Indices = [.. _square.Indices, 0, 1, 2, .. _square.Indices, 0, 1, 2];
        _square.Clusters =
        [
            [.. PartAt(0, 2), .. PartAt(9, 6)],
        ];
        _game.Create("Room").Add(new MeshRenderer { Mesh = _square, SharedMaterials = [Flat(Red)] });

        // The parts are judged from z = 2 and z = 6. At the origin both are near and give 2 + 2
        // triangles, from -3 only the farther one is simplified, and from -9 both are.
        TrianglesFrom(0).ShouldBe(4);
        TrianglesFrom(-3).ShouldBe(3);
        TrianglesFrom(-9).ShouldBe(2);

        int TrianglesFrom(float z)
        {
            _camera.Transform.Position = new Vector3(0, 0, z);
            _window.Draw();
            return Statistics[RenderPass.Scene].Triangles;
        }

        // Yields both forms of one part. Their ranges meet at 0.01 and share a centre, so one form
        // takes over where the other ends; index is where the part starts in the index list.
        static IEnumerable<MeshCluster> PartAt(int index, float z) =>
            from form in ((int Start, int Count, float From, float To)[])
                [(0, 6, 0, 0.01f), (6, 3, 0.01f, float.PositiveInfinity)]
            let range = new ViewRange(new Vector3(0, 0, z), Vector3.One / 2, form.From, form.To)
            select new MeshCluster(
                index + form.Start,
                form.Count,
                2 * Vector3.UnitZ,
                Vector3.One,
                -Vector3.UnitZ,
                0,
                range
            );
    }

    [Fact]
    public void Submeshes_share_a_draw_call_and_keep_their_own_materials_though_they_share_vertices()
    {
        // More textures than the stack holds at first, and the first one seen from afar.
        const int Count = 40;
        var stripes = new Material("Stripes", Shaders.Unlit)
        {
            Albedo = new Texture(
                256,
                256,
                [.. Enumerable.Range(0, 256 * 256).Select(i => (Color32)(i % 256 < 128 ? Red : Green))]
            ),
        };
        var filler = Enumerable
            .Range(2, Count - 2)
            .Select(_ => new Material("Filler", Shaders.Unlit) { Albedo = new Texture(4, 4) });
        // The first and last entries hold one triangle each, and the 38 between them are empty,
        // which makes 40 submeshes for 40 materials.
        _square.SubMeshes = [new(0, 3), .. new SubMesh[Count - 2], new(3, 3)];
        var square = Square(0, 0, stripes);
        square.SharedMaterials = [stripes, .. filler, Flat(Blue)];
        // Stretches the square over the whole view, so the 256 texels of a row shrink to 64 pixels
        // and the texture is seen as if from afar.
        square.Transform.LocalScale = new Vector3(4);

        Hues((-1, 1.5f), (1, 1.5f), (-1, -1.5f), (1, -1.5f)).ShouldBe("RGBB");
        Statistics[RenderPass.Scene].DrawCalls.ShouldBe(1);
    }

    [Fact]
    public void What_stands_in_a_level_is_warmed_up_unseen_so_that_its_first_sight_in_a_flash_or_from_afar_loads_nothing()
    {
        _square.FromAfar = HalfSquare();
        _game.Create("Level").Add<LevelLighting>();
        _camera.Clear = CameraClear.Color;
        // The square stands behind the camera, which looks along z from the origin, so the picture
        // must stay dark while the warm-up pass draws.
        Square(0, 0, new Material { Albedo = new Texture(1, 1, [Red]) }, z: -2);
        do
        {
            Hues((0, 0)).ShouldBe("-");
        } while (Statistics[RenderPass.WarmUp].DrawCalls > 0);

        // What nothing uses any more leaves the card with the next collection, which must not come in between.
        GC.Collect();
        GC.WaitForPendingFinalizers();
        _window.Draw();
        // Taken once the warm-up has nothing left to draw; from here on, new light and the simpler
        // form must change neither number.
        var warm = (Statistics.ShaderVariants, Statistics.ResidentAssets);
        _camera.Transform.Position = new Vector3(0, 0, -4);
        _game.Create("Flash").Add(new Light { Intensity = 300 }).Transform.Position = new Vector3(0, 0, -3);

        Hues((0, 0)).ShouldBe("R");
        (Statistics.ShaderVariants, Statistics.ResidentAssets).ShouldBe(warm);

        // From 18 metres the simpler form is drawn for the first time, which the single triangle
        // confirms.
        _camera.Transform.Position = new Vector3(0, 0, -20);
        _window.Draw();
        Statistics[RenderPass.Scene].Triangles.ShouldBe(1);
        (Statistics.ShaderVariants, Statistics.ResidentAssets).ShouldBe(warm);
    }

    [Fact]
    public void A_still_stands_in_for_a_level_that_comes_onto_the_card_in_portions_and_then_fades()
    {
        const int Things = 12;
        const int Side = 2048;
        // One texture of this size takes 16 MiB at four bytes per pixel, so twelve of them are too
        // much for a single frame's portion. The array is shared to keep the test's own memory
        // small.
        Color32[] pixels = [.. Enumerable.Repeat<Color32>(Red, Side * Side)];
        for (var i = 0; i < Things; i++)
        {
            Square(i * 0.1f, 0, new Material("Large", Shaders.Unlit) { Albedo = new Texture(Side, Side, pixels) });
        }

        _game.Create("Still").Add(new Still { Picture = new Texture(1, 1, [Blue]) });
        Hues((0, 0)).ShouldBe("B");
        var before = Statistics.ResidentAssets;
        _game.Create("Level").Add<LevelLighting>();
        // The still must cover the level while some, but not all, of its twelve textures have
        // arrived: between 1 and 11 new assets after this frame.
        Hues((0, 0)).ShouldBe("B");
        (Statistics.ResidentAssets - before).ShouldBeInRange(1, Things - 1);

        // Leaves enough frames for the remaining portions and for the still to fade out.
        for (var frame = 0; frame < 120; frame++)
        {
            _window.Draw();
        }

        Hues((0, 0)).ShouldBe("R");
        (Statistics.ResidentAssets - before).ShouldBeGreaterThan(Things);
    }

    [Fact]
    public void A_still_that_was_set_aside_comes_back_unless_the_level_has_come_meanwhile()
    {
        Square(0, 0, new Material("Red", Shaders.Unlit) { Albedo = new Texture(1, 1, [Red]) });
        _game.Create("Still").Add(new Still { Picture = new Texture(1, 1, [Blue]) });
        var rendering = _game.Application.Rendering;

        rendering.SetStillsAside(true);
        Hues((0, 0)).ShouldBe("R");
        rendering.SetStillsAside(false);
        Hues((0, 0)).ShouldBe("B");

        rendering.SetStillsAside(true);
        // The level arrives while the still is set aside, so bringing the still back must no
        // longer hide the red square for good.
        _game.Create("Level").Add<LevelLighting>();
        rendering.SetStillsAside(false);

        // On a busy machine a frame may not be enough for all that comes onto the card.
        Enumerable.Range(0, 100).Any(_ => Hues((0, 0)) == "R").ShouldBeTrue();
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_limit_takes_the_detail_of_textures_and_gives_it_back(bool repeats)
    {
        // Columns of four texels alternate between red and blue; as 16 is a multiple of 8, all
        // rows are alike.
        var stripes = new Texture(
            16,
            16,
            [.. Enumerable.Range(0, 256).Select(i => (Color32)(i / 4 % 2 == 0 ? Red : Blue))]
        )
        {
            Repeats = repeats,
        };
        Square(0, 0, new Material("Stripes", Shaders.Unlit) { Albedo = stripes });
        // The square covers pixels 24 to 39 and each stripe four of them; the points fall on
        // pixels 26, 30, 34 and 38, one inside each stripe.
        string Stripes() => Hues((-0.34f, 0), (-0.09f, 0), (0.16f, 0), (0.41f, 0));
        Stripes().ShouldBe("RBRB");

        // As much red as blue everywhere.
        _game.Application.Rendering.Quality.TextureLimit = 3;
        _window.Draw();
        // Where red and blue are equal, Hues falls through to B, so four times B means that the
        // stripes have blended, not that they turned blue.
        Stripes().ShouldBe("BBBB");

        _game.Application.Rendering.Quality.TextureLimit = 0;
        _window.Draw();
        Stripes().ShouldBe("RBRB");
    }

    [Fact]
    public void A_texture_that_was_drawn_once_is_drawn_again_after_a_lost_context()
    {
        var (texture, eye) = (new RenderTexture(8, 8), _game.Create("Eye"));
        // The camera is disabled and sees no layer, so its texture gets the green background once,
        // through RenderOnce, and no ordinary frame renews it.
        eye.Add(
                new Camera
                {
                    Target = texture,
                    Background = Green,
                    CullingMask = default,
                    Enabled = false,
                }
            )
            .RenderOnce();
        Square(0, 0, new Material("Panel", Shaders.Unlit) { Albedo = texture });
        Hues((0, 0)).ShouldBe("G");

        // The texture's content goes with the context, so green can only return if the single
        // drawing is repeated.
        _window.Host.Graphics!.IsLost = true;

        Hues((0, 0)).ShouldBe("G");
    }

    [Fact]
    public void Skinned_meshes_and_their_bounds_follow_their_own_bones_in_one_draw_call()
    {
        // All four corners follow bone 1 alone, whose bind pose moves them down by 1 metre.
        _square.BoneWeights = [.. Enumerable.Repeat(BoneWeights.Rigid(1), 4)];
        _square.BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, -1, 0)];
        var skeleton = _game.Create().Add<TwoBones>();
        skeleton.Transform.Position = new Vector3(0, 0, 2);
        var skin = _game
            .Create()
            .Add(
                new SkinnedMeshRenderer
                {
                    SharedMesh = _square,
                    SharedMaterial = Flat(Red),
                    Skeleton = skeleton,
                }
            );

        var other = _game.Create().Add<TwoBones>();
        other.Transform.Position = new Vector3(0, 0, 2);
        other.SceneObject.Add(
            new SkinnedMeshRenderer
            {
                SharedMesh = _square,
                SharedMaterial = skin.SharedMaterial,
                Skeleton = other,
            }
        );

        // The bind pose and this bone add up to (1.2, 0), so the first square moves right. The
        // other skeleton keeps an identity bone and shows its square at (0, -1); nothing may
        // remain in the middle.
        skeleton.Bones[1] = Matrix4x4.CreateTranslation(1.2f, 1, 0);

        Vector3.Distance(skin.Bounds.Center, new Vector3(1.2f, 0, 2)).ShouldBeLessThan(1e-4f);
        Hues((0, 0), (1.2f, 0), (0, -1)).ShouldBe("-RR");
        Statistics[RenderPass.Scene].DrawCalls.ShouldBe(1);
    }

    [Fact]
    public void A_stacked_camera_draws_its_layer_in_front_of_nearer_things()
    {
        // At 0.6 metres the red square hides the green one and reaches about 1.67 metres to the
        // side on the plane at 2 metres, so it still shows at (1, 0).
        Square(0, 0, Flat(Red), z: 0.6f);
        Square(0, 0, Flat(Green)).SceneObject.Layer = 10;
        _camera.CullingMask = LayerMask.All.Without(10);
        _game
            .Create()
            .Add(
                new Camera
                {
                    Clear = CameraClear.Depth,
                    Order = 1,
                    FieldOfView = 90,
                    CullingMask = LayerMask.Of(10),
                }
            );

        Hues((0, 0), (1, 0)).ShouldBe("GR");
    }

    [Fact]
    public void A_rig_keeps_its_things_and_lights_to_itself_and_its_texture_comes_back_after_a_release()
    {
        var (rig, texture) = (_game.Create("Rig"), new RenderTexture(32, 32));
        rig.Add(new LightRig { Ambient = 0 });
        rig.AddChild("Eye")
            .Add(
                new Camera
                {
                    Target = texture,
                    Background = Color.Clear,
                    FieldOfView = 90,
                }
            );
        rig.AddChild("Sun")
            .Add(
                new Light
                {
                    Kind = LightKind.Directional,
                    Color = Green,
                    Intensity = 20,
                }
            );
        // Belongs to the rig, so it may appear only in the texture. The rig's camera sees it 1.3
        // metres up in a view 4 metres high, which puts it about a third of a metre above the
        // centre of the panel.
        Square(0, 1.3f, new Material()).SceneObject.SetParent(rig);
        // Stands outside the rig: the rig's green sun would turn it green, so R shows that the
        // light stayed inside.
        Square(-1.4f, 0, new Material { Color = new Color(1, 0.3f, 0) });
        // The panel stands just in front of the blue square, which shows through where the texture
        // is clear.
        Square(0, 0, new Material("Panel", Shaders.Transparent) { Albedo = texture }, z: 1.9f);
        Square(0, 0, Flat(Blue));

        Hues((0, 0.34f), (0, -0.3f), (0, 1.3f), (-1.4f, 0)).ShouldBe("GB-R");
        // Dropping the texture's memory must not leave the panel empty; the rig's camera has to
        // fill it again in the next frame.
        texture.Release();
        Hues((0, 0.34f)).ShouldBe("G");
    }

    [Fact]
    public void The_key_light_casts_a_shadow_and_only_important_lamps_outlast_the_quality_setting()
    {
        Square(0, 0, new Material { Color = new Color(0.15f, 0.15f, 0.15f) }).Transform.LocalScale = new Vector3(4);
        // The sun shines at 45 degrees, so on the metre from this blocker to the wall its shadow
        // moves 1 metre to the right, from -0.7 to 0.3, which is where the picture is read.
        Square(-0.7f, 0, Flat(Color.Black), z: 1).Transform.LocalScale = new Vector3(0.5f);
        var sun = _game
            .Create()
            .Add(
                new Light
                {
                    Kind = LightKind.Directional,
                    Color = Red,
                    Intensity = 30,
                    CastsShadows = true,
                }
            );
        sun.Transform.Rotation = Quaternion.Euler(0, 45);
        Hues((0.3f, 0), (1.3f, 0)).ShouldBe("-R");

        // The lamp stands at the origin and reaches the shadowed spot past the blocker, so green
        // there comes from the lamp and not from the red sun.
        var lamp = _game.Create().Add(new Light { Color = Green, Intensity = 300 });
        Hues((0.3f, 0)).ShouldBe("G");
        _game.Application.Rendering.Quality.PixelLights = 0;
        Hues((0.3f, 0)).ShouldBe("-");
        lamp.IsImportant = true;
        Hues((0.3f, 0)).ShouldBe("G");
    }

    [Fact]
    public void Lightmaps_are_mixed_by_their_weights_where_the_material_asks_for_it()
    {
        // One baked entry for each of the four vertices of the square.
        _square.BakedLight = new BakedVertex[4];
        _game.Create("Level").Add(new LevelLighting { Lightmaps = [new() { Color = Light(Blue) }] });
        // The two maps of the material are red and green and the level's own is blue, so the
        // letter tells which source was used. Without weights MixedLight adds nothing, the larger
        // weight wins, and Lit falls back to the level's map.
        var wall = new Material("Wall", Shaders.MixedLight);
        wall.Properties.SetTexture("_LightMap0", Light(Red));
        wall.Properties.SetTexture("_LightMap1", Light(Green));
        Square(0, 0, wall).LightmapIndex = 0;

        Hues((0, 0)).ShouldBe("-");
        wall.Properties.SetFloat("_Weight0", 1);
        wall.Properties.SetFloat("_Weight1", 0.5f);
        Hues((0, 0)).ShouldBe("R");
        wall.Properties.SetFloat("_Weight0", 0.25f);
        Hues((0, 0)).ShouldBe("G");
        wall.Shader = Shaders.Lit;
        Hues((0, 0)).ShouldBe("B");

        static Texture Light(Color color) => new(1, 1, [PackedLight.Pack(color.Linear)]);
    }

    [Fact]
    public void A_projector_throws_the_silhouette_of_one_thing_on_those_behind_it()
    {
        Square(0, 0, Flat(Red)).Transform.LocalScale = new Vector3(4);
        // Seen from the lamp at x = -1, the caster one metre deep covers the wall around x = 1.
        // The square above it would cover (1, 1.2) but is not among the silhouettes, so the wall
        // stays red there.
        var caster = Square(0, 0, Flat(Green), z: 1);
        Square(0, 0.6f, Flat(Green), z: 1).Transform.LocalScale = new Vector3(0.3f);
        caster.Transform.LocalScale = new Vector3(0.3f);
        var lamp = _game.Create("Lamp");
        lamp.Transform.Position = new Vector3(-1, 0, 0);
        var silhouette = new RenderTexture(256, 256);
        // Camera and projector share position, direction and angle, which makes the silhouette
        // land exactly behind the caster.
        lamp.Add(
            new Camera
            {
                FieldOfView = 120,
                Target = silhouette,
                Silhouettes = [caster],
            }
        );
        var slide = new Material("Slide") { Albedo = silhouette };
        // The near clip of 1.5 lies behind the caster at a depth of 1 and in front of the wall at
        // 2, so the caster is not darkened by its own silhouette.
        var projector = lamp.Add(
            new Projector
            {
                FieldOfView = 120,
                NearClip = 1.5f,
                Material = slide,
            }
        );

        Hues((1, 0), (1.6f, 0), (0, 0), (1, 1.2f)).ShouldBe("-RGR");
        projector.IgnoredLayers = LayerMask.All;
        Hues((1, 0)).ShouldBe("R");
    }

    [Fact]
    public void An_outline_has_one_look_in_sight_and_another_behind_a_wall()
    {
        var target = Square(0, 0, Flat(Color.Black));
        target.Transform.LocalScale = new Vector3(2);
        // Half as far away, this square looks twice as large and hides the left half of the
        // target, from x = -2 to 0 on the plane.
        Square(-0.5f, 0, Flat(Color.Black), z: 1);
        var outline = target.SceneObject.Add(
            new Outline
            {
                Targets = [target],
                RenderStyle = OutlineStyle.FrontBack,
                FrontProperties = { Color = Green, DilateShift = 12 },
                BackProperties = { Color = Red, FillPass = Blue },
            }
        );

        // In order: the front line just right of the target, the back line just left of it, the
        // unfilled visible half, the filled hidden half, and a point beyond the line.
        Hues((1.08f, 0), (-1.08f, 0), (0.5f, 0), (-0.5f, 0), (1.6f, 0)).ShouldBe("GR-B-");
        outline.BackProperties.Enabled = false;
        Hues((1.08f, 0), (-1.08f, 0)).ShouldBe("G-");
    }

    [Theory]
    [InlineData(0, 0.5f)]
    [InlineData(4, 1)]
    public void The_background_shows_as_it_was_picked(int samples, float scale)
    {
        (_game.Application.Rendering.Quality.Multisampling, _game.Application.Rendering.Quality.RenderScale) = (
            samples,
            scale
        );
        _camera.Background = Color.Hex(0x2060C0);

        // No object is in view, so any pixel would do; multisampling and scaling may shift the
        // colour only by a rounding error.
        var pixel = _window.TakePicture()[Size - 1, 0];

        Vector4.Distance(pixel.ToVector(), _camera.Background.ToVector()).ShouldBeLessThan(0.02f);
    }

    [Fact]
    public void A_steady_frame_allocates_nothing_assets_leave_the_card_with_their_end_and_a_lost_context_is_refilled()
    {
        // Outline, shadow, override and particles are all present, so that the check for
        // allocations covers their paths too.
        var texture = new Texture(1, 1, [Red]);
        var square = Square(0, 0, new Material { Albedo = texture });
        square.SceneObject.Add(new Outline { Targets = [square] });
        square.SceneObject.Add(new Light { Kind = LightKind.Directional, CastsShadows = true });
        square.Overrides.SetFloat("_Roughness", 0.9f);
        // Particles without speed and with a lifetime of 99 keep the picture still, which the
        // comparison before and after the lost context relies on.
        square.SceneObject.Add(
            new ParticleSystem
            {
                SharedMaterial = new Material("Spark", Shaders.Additive),
                Settings =
                {
                    Burst = 9,
                    Lifetime = new Vector2(99),
                    Speed = default,
                },
            }
        );
        Allocations.Of(_window.Draw, repeats: 3).ShouldBe(0);

        var before = _window.TakePicture();
        _window.Host.Graphics!.IsLost = true;
        _window.TakePicture().Pixels.ShouldBe(before.Pixels);

        // The destroyed texture and mesh count as one asset each, hence two fewer after the next
        // frame.
        var resident = Statistics.ResidentAssets;
        texture.DestroyImmediate();
        _square.DestroyImmediate();
        _window.Draw();
        Statistics.ResidentAssets.ShouldBe(resident - 2);
    }

    /// <summary>
    /// Keeps only the upper right triangle, so the triangle count tells which form was drawn: 2 for
    /// the square, 1 for this.
    /// </summary>
    private Mesh HalfSquare() =>
        new()
        {
            Positions = _square.Positions,
            Normals = _square.Normals,
            Indices = [0, 1, 2],
            Deviation = 0.01f,
        };

    private static Material Flat(Color color) => new("Flat", Shaders.Unlit) { Color = color };

    private MeshRenderer Square(float x, float y, Material material, float z = 2)
    {
        var square = _game.Create("Square").Add(new MeshRenderer { Mesh = _square, SharedMaterial = material });
        square.Transform.Position = new Vector3(x, y, z);
        return square;
    }

    /// <summary>Draws, and names the strongest channel at each point of the plane two metres ahead; a dash for dark.</summary>
    private string Hues(params (float X, float Y)[] points)
    {
        // Picture rows run downwards while y points up, hence the minus: the point (1, 1) is read
        // at pixel (48, 16).
        var picture = _window.TakePicture();
        return string.Concat(
            points.Select(point =>
                picture[(int)(Size / 2 + point.X * 16), (int)(Size / 2 - point.Y * 16)] switch
                {
                    { R: < 70, G: < 70, B: < 70 } => '-',
                    var (r, g, b, _) => r > g && r > b ? 'R'
                    : g > b ? 'G'
                    : 'B',
                }
            )
        );
    }

    [Fact]
    public void All_parts_of_a_figure_are_drawn_in_one_call_each_by_its_own_bone()
    {
        // White paint leaves the vertex colours as they are, so the parts differ in colour while
        // sharing one material, as one draw call needs.
        var (skeleton, paint) = (_game.Create().Add<TwoBones>(), Flat(Color.White));
        skeleton.Transform.Position = new Vector3(0, 0, 2);
        skeleton.Bones[1] = Matrix4x4.CreateTranslation(1.2f, 0, 0);
        // The position in the list is also the bone: red follows bone 0 and stays in the middle,
        // green follows bone 1 to x = 1.2.
        foreach (var (bone, color) in ((Color[])[Red, Green]).Index())
        {
            var part = new Mesh
            {
                Positions = _square.Positions,
                Normals = _square.Normals,
                Colors = [.. Enumerable.Repeat((Color32)color, 4)],
                Finishes = [.. Enumerable.Repeat(VertexFinish.Neutral, 4)],
                BoneWeights = [.. Enumerable.Repeat(BoneWeights.Rigid(bone), 4)],
                BindPoses = [Matrix4x4.Identity, Matrix4x4.Identity],
                Indices = _square.Indices,
            };
            _game
                .Create()
                .Add(
                    new SkinnedMeshRenderer
                    {
                        SharedMesh = part,
                        SharedMaterial = paint,
                        Skeleton = skeleton,
                    }
                );
        }

        Hues((0, 0), (1.2f, 0)).ShouldBe("RG");
        Statistics[RenderPass.Scene].DrawCalls.ShouldBe(1);
    }

    private sealed class TwoBones : Component, IPoseSource
    {
        /// <summary>
        /// BoneMatrices reads this same array, so a test moves a bone simply by writing an element
        /// before the next draw.
        /// </summary>
        public Matrix4x4[] Bones { get; } = [Matrix4x4.Identity, Matrix4x4.Identity];
        public ReadOnlySpan<Matrix4x4> BoneMatrices => Bones;
    }
}
