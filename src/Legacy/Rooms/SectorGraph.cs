using Engine;
using Engine.Scenes;

namespace Legacy.Rooms;

/// <summary>
/// Knows which rooms can be seen: those in which the viewer is, and all that open doorways join to them. It shows these
/// and hides all others, again whenever somebody moves or a doorway changes.
/// </summary>
public static class SectorGraph
{
    /// <summary>Whether any room that is seen asks for the engine's own culling.</summary>
    public static SmartValue<bool> WantUseOcclusionCulling => Current.WantUseOcclusionCulling;

    private static State Current => Application.Current.Facility<State>();

    /// <summary>False if it is registered already.</summary>
    public static bool AddSector(Sector inSector, bool inUseOcclusionCulling)
    {
        if (FindNode(inSector) is not null)
        {
            return false;
        }

        var nodes = Current.m_NodeList;
        var node = new Node(inSector, inUseOcclusionCulling) { m_NodeIndex = nodes.Count };
        foreach (var connection in inSector.Neighbours)
        {
            if (FindNode(connection.m_Sector) is { } neighbour)
            {
                node.m_Neighbours.Add(neighbour.m_NodeIndex);
                neighbour.m_Neighbours.Add(node.m_NodeIndex);
            }
        }

        nodes.Add(node);
        UpdateGraph();
        return true;
    }

    /// <summary>False if it was not registered.</summary>
    public static bool RemoveSector(Sector inSector)
    {
        if (FindNode(inSector) is not { } removed)
        {
            return false;
        }

        Current.m_NodeList.Remove(removed);
        Current.m_InsideSectors.Remove(inSector);
        foreach (var node in Current.m_NodeList)
        {
            node.m_NodeIndex = MovedUp(node.m_NodeIndex);
            node.m_Neighbours.RemoveAll(index => index == removed.m_NodeIndex);
            for (var i = 0; i < node.m_Neighbours.Count; i++)
            {
                node.m_Neighbours[i] = MovedUp(node.m_Neighbours[i]);
            }
        }

        UpdateGraph();
        return true;

        int MovedUp(int index) => index > removed.m_NodeIndex ? index - 1 : index;
    }

    public static void EnteringSector(Sector inSector) => Enter(Current.m_InsideSectors, inSector);

    public static void LeavingSector(Sector inSector) => Leave(Current.m_InsideSectors, inSector);

    /// <summary>For doorways that open their rooms to whoever stands in them.</summary>
    public static void EnteringPortal(Portal inPortal) => Enter(Current.m_InsidePortals, inPortal);

    public static void LeavingPortal(Portal inPortal) => Leave(Current.m_InsidePortals, inPortal);

    public static void UpdateGraph()
    {
        var (state, wantsCulling) = (Current, false);
        state.m_NodeList.ForEach(node => node.m_ShowSector = false);
        foreach (var sector in state.m_InsideSectors)
        {
            ShowSectorAndItsChildren(FindNode(sector), ref wantsCulling);
        }

        foreach (var portal in state.m_InsidePortals)
        {
            foreach (var sector in portal.m_NeighborSectors)
            {
                ShowSectorAndItsChildren(FindNode(sector), ref wantsCulling);
            }
        }

        state.WantUseOcclusionCulling.Value = wantsCulling;

        // What a room shows may open a doorway, which comes back here; the rest then goes by the newer result.
        for (var i = 0; i < state.m_NodeList.Count; i++)
        {
            var node = state.m_NodeList[i];
            if (node.m_ShowSector)
            {
                node.m_Sector.Show();
            }
            else
            {
                node.m_Sector.Hide();
            }
        }
    }

    /// <summary>Takes everything down by the old levels of detail.</summary>
    internal static void OnBeforeLODChange()
    {
        Current.m_InsideSectors.ForEach(sector => sector.HandleLeavingSector());
        Current.m_NodeList.ForEach(node => node.m_Sector.Hide());
    }

    /// <summary>Brings it back by the new ones.</summary>
    internal static void OnAfterLODChange()
    {
        UpdateGraph();
        Current.m_InsideSectors.ForEach(sector => sector.HandleEnteringSector());
    }

    private static void Enter<T>(List<T> inside, T place)
    {
        if (!inside.Contains(place))
        {
            inside.Add(place);
            UpdateGraph();
        }
    }

    private static void Leave<T>(List<T> inside, T place)
    {
        inside.Remove(place);
        UpdateGraph();
    }

    private static Node? FindNode(Sector? sector) =>
        sector.IsAlive() || sector?.IsBeingRemoved == true
            ? Current.m_NodeList.Find(node => node.m_Sector == sector)
            : null;

    private static void ShowSectorAndItsChildren(Node? node, ref bool inOutWantUseOcclusionCulling)
    {
        if (node is null)
        {
            Application.Current.Log.Error("Invalid Node Index");
            return;
        }

        if (node.m_ShowSector)
        {
            return;
        }

        node.m_ShowSector = true;
        inOutWantUseOcclusionCulling |= node.m_UseOcclusionCulling;
        foreach (var neighbour in node.m_Neighbours)
        {
            if (GetTraversalPortal(node, neighbour) is not { } portal || portal.InOpened())
            {
                ShowSectorAndItsChildren(Current.m_NodeList[neighbour], ref inOutWantUseOcclusionCulling);
            }
        }
    }

    /// <summary>Null for rooms that nothing parts. Of two doorways between the same rooms, the first counts.</summary>
    private static Portal? GetTraversalPortal(Node start, int neighbour)
    {
        var sector = Current.m_NodeList[neighbour].m_Sector;
        return start.m_Sector.Neighbours.Find(connection => connection.m_Sector == sector)?.m_Portal.OrNull();
    }

    private sealed class Node(Sector sector, bool usesOcclusionCulling)
    {
        public readonly Sector m_Sector = sector;
        public readonly bool m_UseOcclusionCulling = usesOcclusionCulling;
        public readonly List<int> m_Neighbours = [];
        public int m_NodeIndex;
        public bool m_ShowSector;
    }

    private sealed class State
    {
        public readonly SmartValueStruct<bool> WantUseOcclusionCulling = new(false);
        public readonly List<Sector> m_InsideSectors = [];
        public readonly List<Node> m_NodeList = [];
        public readonly List<Portal> m_InsidePortals = [];
    }
}
