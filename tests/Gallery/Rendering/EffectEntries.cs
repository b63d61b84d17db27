/*
 * Stages shot effects, outlines, stacked cameras and a graded picture in the sample hall. Each
 * entry starts with EnterHall from LightingEntries, which supplies the room and a camera with
 * post-processing, and then adds its own objects. Pawns come from AddPawn there, while Emitter,
 * AddBulletHoles and the local Outlined hold the set-up that would otherwise be repeated.
 */
using Content.Geometry;
using Content.Looks;
using Engine.Mathematics;
using Engine.Rendering;
using Engine.Scenes;
using RadazUvodarIderezi;
using RadazUvodarIderezi.Scripts.Presentation;

namespace Gallery;

internal static class EffectEntries
{
    /// <summary>Sparks, smoke, spent cases, a tracer, an arc and bullet holes.</summary>
    [GalleryEntry(At = 1.5)]
    public static void ShotEffects(Stage stage)
    {
        LightingEntries.EnterHall(stage);
        // The base colour is black, so all the light comes from the emission. The sparks and the
        // tracer share this material.
        var glow = new Material("Glow", Shaders.Additive)
        {
            Color = Color.Black,
            EmissionColor = Color.Hex(0xFFB050),
            Emission = 8,
        };
        // Ends at alpha 0, so that a spark fades out instead of vanishing at full brightness.
        var fading = new Gradient((0, Color.White), (1, Color.Hex(0xFF4000, 0)));
        Emitter(
            stage,
            new Vector3(-1.6f, 0.85f, 0.4f),
            glow,
            new()
            {
                Rate = 160,
                Spread = 55,
                Speed = new Vector2(1.5f, 4),
                Size = new Vector2(0.02f),
                Gravity = 0.7f,
                Stretch = 0.03f,
                ColorOverLife = fading,
            }
        );
        // Thirty puffs a second that live for two seconds keep about sixty in the air. Each grows
        // from 0.3 to 1.4 times its size while it fades.
        Emitter(
            stage,
            new Vector3(1.9f, 0.2f, -0.5f),
            new Material("Smoke", Shaders.Decal),
            new()
            {
                Rate = 30,
                Lifetime = new Vector2(2),
                Size = new Vector2(1, 1.5f),
                Spin = 40,
                SizeOverLife = Curve.Linear((0, 0.3f), (1, 1.4f)),
                ColorOverLife = new Gradient((0, Color.White.WithAlpha(0.7f)), (1, Color.White.WithAlpha(0))),
            }
        );

        // The cylinder is one unit long and centred on the origin, so the particle size of 0.07
        // becomes the length of a case and it spins about its middle.
        var brass = new MeshBuilder().Use(SampleRooms.Matte(0xE0B060, 0.3f, 1));
        brass.Cylinder(-Vector3.UnitZ / 2, Vector3.UnitZ / 2, 0.16f);
        var (mesh, materials) = brass.Build("Case");
        // One material was used in the builder, so the first is the right one. Emitter returns the
        // system, which lets the mesh be set afterwards.
        Emitter(
            stage,
            new Vector3(0.4f, 1, -3),
            materials[0],
            new()
            {
                Rate = 14,
                Speed = new Vector2(2, 2.6f),
                Size = new Vector2(0.07f),
                Gravity = 0.6f,
                Spin = 500,
            }
        ).Mesh = mesh;

        var tracer = stage
            .Create("Tracer")
            .Add(
                new Tracer
                {
                    SharedMaterial = glow,
                    Speed = 4,
                    EndWidth = 0.01f,
                }
            );
        tracer.Fire(new Vector3(2, 1.7f, -4), new Vector3(-1, 0.2f, 1), 10);

        var arc = new Material("Arc", Shaders.Additive) { Color = Color.Hex(0x30E0D0) };
        stage
            .Create("Arc")
            .Add(
                new LineRenderer
                {
                    SharedMaterial = arc,
                    Points =
                    [
                        .. Enumerable
                            .Range(0, 25)
                            .Select(i => new Vector3(1.5f - i * 0.06f, i * (24 - i) / 70f, i * 0.25f - 1)),
                    ],
                }
            );
        AddBulletHoles(stage);
    }

    /// <summary>One look through walls; one look in sight and another behind the column; a line in sight only.</summary>
    [GalleryEntry]
    public static void OutlineStyles(Stage stage)
    {
        LightingEntries.EnterHall(stage);
        Outlined(new Vector3(1.7f, 0, 8), new Outline { SingleProperties = { Color = Color.Hex(0x58B8FF) } });
        // Front and back get looks of their own here: amber where the pawn is in sight, a red line
        // with a faint fill where something hides it.
        Outlined(
            new Vector3(3.42f, 0, 1.5f),
            new Outline
            {
                RenderStyle = OutlineStyle.FrontBack,
                FrontProperties =
                {
                    Color = Color.Hex(0xFFC040),
                    DilateShift = 1,
                    BlurShift = 1,
                },
                BackProperties = { Color = Color.Hex(0xFF3828), FillPass = Color.Hex(0xFF3828, 0.25f) },
            }
        );
        Outlined(
            new Vector3(-1.6f, 0, 2.3f),
            new Outline
            {
                RenderStyle = OutlineStyle.FrontBack,
                FrontProperties = { Color = Color.Hex(0x30E0D0) },
                BackProperties = { Enabled = false },
            }
        );

        // A friend, and an enemy behind him who is not seen through him.
        Outlined(
            new Vector3(-0.5f, 0, 0),
            new Outline
            {
                CoversOthers = true,
                RenderStyle = OutlineStyle.FrontBack,
                FrontProperties = { Color = Color.Hex(0x58B8FF) },
                BackProperties = { Enabled = false },
            }
        );
        // From EnterHall's camera at x 0.6 and z -5, the line through the friend reaches x -0.98
        // at this depth, so a pawn at -0.8 is mostly hidden by him. Moving either pawn or the
        // camera spoils the overlap.
        Outlined(
            new Vector3(-0.8f, 0, 2.2f),
            new Outline
            {
                RenderStyle = OutlineStyle.FrontBack,
                FrontProperties = { Color = Color.Hex(0xFF3828) },
                BackProperties = { Color = Color.Hex(0xFF3828), FillPass = Color.Hex(0xFF3828, 0.25f) },
            }
        );

        void Outlined(Vector3 position, Outline outline)
        {
            var pawn = LightingEntries.AddPawn(stage, position);
            // A hidden pawn must still be drawn for its outline to show through walls, so
            // occlusion culling is turned off for it.
            pawn.AllowOcclusionWhenDynamic = false;
            pawn.SceneObject.Add(outline).Targets.Add(pawn);
        }
    }

    /// <summary>A rod in the hand that stays in front of the ball it is stuck in, and a preview on a transparent panel.</summary>
    [GalleryEntry]
    public static void StackedCameras(Stage stage)
    {
        var world = LightingEntries.EnterHall(stage);
        // The world camera leaves out the layer that the hands camera alone draws, so the rod
        // appears once and only in the second pass.
        world.CullingMask = LayerMask.All.Without(GameLayers.StackedCamera);
        var hands = world.SceneObject.AddChild("Hands");
        hands.Layer = GameLayers.StackedCamera;
        // Drawn after the world and clearing depth only, this camera keeps the picture but forgets
        // how near the ball was. That is what puts the rod in front.
        hands.Add(
            new Camera
            {
                Clear = CameraClear.Depth,
                Order = 1,
                FieldOfView = 45,
                CullingMask = LayerMask.Of(GameLayers.StackedCamera),
            }
        );
        var rod = new MeshBuilder().Use(SampleRooms.Matte(0x9098A0, 0.35f, 1));
        rod.Beam(new Vector3(0.2f, -0.2f, 0.3f), new Vector3(0.2f, -0.2f, 4), new Vector2(0.07f), 0.01f);
        rod.Build("Rod").AddTo(hands);
        var ball = new MeshBuilder().Use(SampleRooms.Matte(0xB02A22, 0.3f));
        // The ball reaches from about z 1.35 to 1.85 while the rod runs from 0.3 to 4, so the rod
        // passes right through it. Both hang from the camera and keep their place in view.
        ball.Sphere(new Vector3(0.25f, -0.2f, 1.6f), 0.25f, sides: 32);
        ball.Build("Ball").AddTo(world.SceneObject.AddChild("Ball"));

        var preview = new RenderTexture(512, 512);
        var rig = stage.Create("Preview");
        rig.Add(new LightRig { Ambient = StudioLights.Ambient });
        rig.AddChild(StudioLights.Create());
        LightingEntries.AddPawn(stage, Vector3.Zero).SceneObject.SetParent(rig);
        var eye = rig.AddChild("Eye");
        eye.Transform.Position = new Vector3(0, 0.9f, -4);
        // Renders into the texture instead of the screen. The background has an alpha of 0.5,
        // which lets the hall show through the panel around the pawn.
        eye.Add(
            new Camera
            {
                Target = preview,
                FieldOfView = 28,
                Background = Color.Hex(0x102040, 0.5f),
            }
        );
        var panel = new MeshBuilder().Use(
            new Material("Panel", Shaders.Transparent) { Albedo = preview, IsDoubleSided = true }
        );
        // The picture is square like the 512 by 512 texture, so the pawn is not stretched.
        panel.Picture(new Vector3(-0.6f, 1.6f, -2.5f), new Vector2(1.4f));
        panel.Build("Panel").AddTo(stage.Create("Panel"));
    }

    /// <summary>Bleeding out, drawn at the lowest quality: grey, grainy, with a red vignette.</summary>
    [GalleryEntry]
    public static void GradedPicture(Stage stage)
    {
        // EnterHall put the post-processing on the camera's object, so it can be required here and
        // changed in place.
        var look = LightingEntries.EnterHall(stage).SceneObject.Require<PostProcess>();
        (look.saturation, look.filmGrainStrength, look.vignetteAmount, look.vignetteColor) = (
            0.15f,
            0.25f,
            0.1f,
            Color.Hex(0x700808)
        );
        (stage.Application.Rendering.Quality.Level, stage.Application.Rendering.Quality.Multisampling) = (
            QualityLevel.Low,
            0
        );
    }

    /// <summary>
    /// Names the object after its material, turns it by -90 degrees so that it emits upwards, and
    /// makes the settings loop whatever the caller passed.
    /// </summary>
    private static ParticleSystem Emitter(Stage stage, Vector3 position, Material material, ParticleSettings settings)
    {
        var emitter = stage.Create(material.Name);
        emitter.Transform.Pose = new Pose(position, Quaternion.Euler(-90, 0));
        settings.Loops = true;
        return emitter.Add(new ParticleSystem { SharedMaterial = material, Settings = settings });
    }

    private static void AddBulletHoles(Stage stage)
    {
        var texture = new Texture(32, 32);
        for (var i = 0; i < texture.Pixels.Length; i++)
        {
            // The edges are given in falling order: a pixel within 3 of the centre is opaque black
            // and one beyond 15 is clear, so the border of the quad can't be seen.
            texture.Pixels[i] = Color.Black.WithAlpha(
                Scalars.SmoothStep(15, 3, Vector2.Distance(new Vector2(i % 32, i / 32), new Vector2(15.5f)))
            );
        }

        var quad = new MeshBuilder().Use(
            new Material("Hole", Shaders.Decal) { Albedo = texture, IsDoubleSided = true }
        );
        quad.Picture(Vector3.Zero, new Vector2(0.25f));
        var hole = quad.Build("Hole");
        // One mesh is shared by all twelve holes. They step 0.13 to the side, the sine scatters
        // their heights between 1.4 and 2.6, and z is the same for all.
        for (var i = 0; i < 12; i++)
        {
            hole.AddTo(stage.Create("Hole")).Transform.Position = new Vector3(
                -3 + i * 0.13f,
                2 + MathF.Sin(i * 5) * 0.6f,
                5.998f
            );
        }
    }
}
