using Engine.Physics;
using Engine.Scenes;

namespace RadazUvodarIderezi;

/// <summary>The numbers of the game's layers. Content stores them, so they stay.</summary>
public static class GameLayers
{
    public const int Player = 8;
    public const int DynamicCollider = 9;
    public const int StackedCamera = 10;
    public const int InvisibleWall = 11;
    public const int ProjectilesTrigger = 12;
    public const int PlayerTrigger = 13;
    public const int IgnoreInteractor = 14;
    public const int Glass = 15;
    public const int AICollider = 16;
    public const int NavMeshIslands = 17;
    public const int Deployables = 18;

    /// <summary>What would fill the player's view, and is left out of it.</summary>
    public const int InTheWay = 19;
    public const int Ragdoll = 26;
    public const int SectorProbe = 31;

    /// <summary>Or a ragdoll would hang on its own character's capsule, and whoever passes would kick it about.</summary>
    public static void LetBodiesPass(PhysicsWorld physics)
    {
        physics.IgnoreCollisions(Ragdoll, Player);
        physics.IgnoreCollisions(Ragdoll, DynamicCollider);
        physics.IgnoreCollisions(Ragdoll, AICollider);
        LetOnlyProjectilesBeNoticed(physics);
    }

    /// <summary>Or the wide sense for grenades that each character carries about would spring every trigger before he is there.</summary>
    private static void LetOnlyProjectilesBeNoticed(PhysicsWorld physics)
    {
        for (var layer = 0; layer < LayerTable.Count; layer++)
        {
            if (layer is not Ragdoll and not Deployables)
            {
                physics.IgnoreCollisions(ProjectilesTrigger, layer);
            }
        }
    }

    public static void DefineIn(LayerTable layers)
    {
        layers.Define("FPS.Player", Player);
        layers.Define("FPS.DynamicCollider", DynamicCollider);
        layers.Define("FPS.StackedCamera", StackedCamera);
        layers.Define("FPS.InvisibleWall", InvisibleWall);
        layers.Define("FPS.ProjectilesTrigger", ProjectilesTrigger);
        layers.Define("FPS.PlayerTrigger", PlayerTrigger);
        layers.Define("FPS.IgnoreInteractor", IgnoreInteractor);
        layers.Define("FPS.Glass", Glass);
        layers.Define("FPS.AICollider", AICollider);
        layers.Define("FPS.NavMeshIslands", NavMeshIslands);
        layers.Define("FPS.DeployablesLayer", Deployables);
        layers.Define("FPS.InTheWay", InTheWay);
        layers.Define("FPS.Ragdoll", Ragdoll);
    }
}
