/*
 * Turns XML definitions into trees in two stages. The constructor replaces the markers in each
 * text, parses it and puts its root elements into a cache shared through the application;
 * CreateBrainTree later walks the cached elements and makes new nodes for one agent's memory.
 * Behavior and Desire elements have to alternate, with a Behavior at the root. Names in the Type
 * attribute are looked up while a tree is built, so they must be registered by then, but not yet
 * when the builder is constructed.
 */
using System.Xml;
using System.Xml.Linq;
using Engine;
using Legacy.Brains.Nodes;

namespace Legacy.Brains.Trees;

/// <summary>
/// Builds a new tree for each brain from the definition of its kind. Of several texts for a kind, the first that the
/// application reads counts. "$$path$$" in a text stands for another text.
/// </summary>
internal sealed class BrainTreeBuilder
{
    private const string Marker = "$$";

    /// <summary>
    /// The kinds that this builder was given. The cache can also hold kinds from another builder,
    /// and CreateBrainTree returns null for those.
    /// </summary>
    private readonly HashSet<EnemyType> m_Types = [];

    public BrainTreeBuilder(List<BrainPair> brainDefs)
    {
        foreach (var pair in brainDefs)
        {
            if (pair.m_TextAsset is not { } text)
            {
                Application.Current.Log.Error($"Empty Text Asset - {pair.m_Type}");
                continue;
            }

            m_Types.Add(pair.m_Type);
            // A kind already in the cache keeps its elements; the new text is neither expanded nor
            // parsed.
            if (!XmlDocumentCache.ContainsKey(pair.m_Type))
            {
                XmlDocumentCache.Add(pair.m_Type, Parse(Expand(text.Text)));
            }
        }
    }

    public Dictionary<string, CreateBehaviorDelegate> Behaviors { get; } = [];
    /// <summary>
    /// Add throws on a name that is present, so "True" cannot be registered again.
    /// </summary>
    public Dictionary<string, CreateDesireDelegate> Desires { get; } = new() { ["True"] = (_, _) => new DesireTrue() };

    private static Dictionary<EnemyType, List<XElement>> XmlDocumentCache =>
        Application.Current.Facility<Cache>().Documents;

    /// <summary>Null without a definition.</summary>
    public BehaviorBase? CreateBrainTree(EnemyType type, Memory memory)
    {
        if (!m_Types.Contains(type))
        {
            return null;
        }

        // Exactly one root passes; a text without any element fails with the same exception as one
        // with two.
        return XmlDocumentCache[type] is [var root]
            ? (BehaviorBase)Build(root, memory)
            : throw new InvalidDataException("Invalid configuration file: More root elements!");
    }

    /// <summary>Puts the other texts in. One that is missing, or that would have itself in it, stays a marker.</summary>
    private static string Expand(string text, params string[] within)
    {
        // With "ab$$x$$c" and "Q" as the text of x, start is 2, end is 5 and the path is "x"; the
        // result is "abQc" and the search goes on at 3, behind what was put in.
        var start = 0;
        while ((start = text.IndexOf(Marker, start)) >= 0)
        {
            var end = text.IndexOf(Marker, start + Marker.Length);
            // Without a closing marker end is -1, and with an empty path, as in "$$$$", it equals
            // start + 2; both end the search.
            if (end <= start + Marker.Length)
            {
                break;
            }

            var path = text[(start + Marker.Length)..end];
            // Holds only the paths that lead down to this text, so the same text may still be
            // included twice side by side.
            if (within.Contains(path) || Resources.Current.LoadText(path) is not { } included)
            {
                Application.Current.Log.Info($"Failed to parse slave xml: {path}");
                break;
            }

            included = Expand(included, [.. within, path]);
            text = text[..start] + included + text[(end + Marker.Length)..];
            start += included.Length;
        }

        return text;
    }

    private static List<XElement> Parse(string text)
    {
        var elements = new List<XElement>();
        // A fragment may have several roots or none, so their number is checked only in
        // CreateBrainTree.
        var settings = new XmlReaderSettings { ConformanceLevel = ConformanceLevel.Fragment };
        using var reader = XmlReader.Create(new StringReader(text), settings);
        reader.Read();
        while (!reader.EOF)
        {
            if (reader.NodeType == XmlNodeType.Element)
            {
                // ReadFrom already moves the reader to the node after the element; another Read
                // here would skip a neighbour that follows directly.
                elements.Add((XElement)XNode.ReadFrom(reader));
            }
            else
            {
                reader.Read();
            }
        }

        return elements;
    }

    /// <summary>Children before their parents, in their order.</summary>
    private INode Build(XElement element, Memory memory)
    {
        // The list makes each child get built just once and lets the pattern below count them.
        var children = element.Elements().Select(child => Build(child, memory)).ToList();
        var type = (string?)element.Attribute("Type") ?? "";
        var parameters = element
            .Attributes()
            .Where(attribute => attribute.Name.LocalName.Contains(FactoryDefs.PARAMETER_WORD))
            .ToDictionary(attribute => attribute.Name.LocalName, attribute => attribute.Value);
        // The casts enforce the alternation: a Behavior directly under a Behavior, or a Desire
        // under a Desire, throws InvalidCastException.
        return element.Name.LocalName switch
        {
            "Behavior" => BuildBehavior(type, parameters, [.. children.Cast<DesireInternal>()], memory),
            "Desire" when children is not [_] => throw new ArgumentException("Invalid number of childs (has to be 1)!"),
            "Desire" => Desires.TryGetValue(type, out var create)
                ? new DesireInternal(create(parameters, memory), (BehaviorBase)children[0])
                : throw new InvalidDataException($"Invalid/Unknown desire: {type}"),
            var name => throw new InvalidDataException($"Invalid node type: {name}"),
        };
    }

    /// <summary>
    /// The two built-in names are matched first, so a behaviour registered as "Selector" or
    /// "Parallel" is not reached.
    /// </summary>
    private BehaviorBase BuildBehavior(
        string type,
        Dictionary<string, string> parameters,
        List<DesireInternal> desires,
        Memory memory
    ) =>
        type switch
        {
            "Selector" => new BehaviorSelector(desires),
            "Parallel" => new BehaviorParallel(desires),
            _ => Behaviors.TryGetValue(type, out var create)
                ? new BehaviorClientInternal(create(parameters, memory))
                : throw new InvalidDataException($"Invalid/Unknown behavior: {type}"),
        };

    private sealed class Cache
    {
        public Dictionary<EnemyType, List<XElement>> Documents { get; } = [];
    }
}
