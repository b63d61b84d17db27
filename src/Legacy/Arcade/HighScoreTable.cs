/*
 * Keeps a short list of the best scores, shows it on the machine's sign and stores it in an
 * encrypted binary file. Start reads the file or falls back to house scores. Enter adds a score,
 * sorts and cuts the list, shows it, logs it as JSON and writes it out.
 */
using Engine.Content;
using Engine.Scenes;
using Legacy.Data;

namespace Legacy.Arcade;

/// <summary>Keeps the best scores, also over a restart, in a file that nobody improves with a text editor.</summary>
public sealed class HighScoreTable : Component
{
    private const int Places = 6;

    private static readonly string[] House = ["ANN", "BEA", "CAL", "DOT", "EVE", "FAY"];

    [Serialized]
    internal Sign _screen = null!;

    public List<HighScore> Scores { get; private set; } = [];

    /// <summary>
    /// Null on a device without a data folder; the scores are then neither read nor written and
    /// last as long as the component.
    /// </summary>
    private string? FileName =>
        Application.Device.DataFolder is { } folder ? Path.Combine(folder, "scores.data") : null;

    [Corner(x: 12, z: 19.5f)]
    public static void HighScoreMachine(SceneObject corner)
    {
        corner.AddBox("ArcadeCabinet", new(0, 1, 0), new(0.9f, 2, 0.8f), 0x3A2E6A);
        corner.AddSign("HIGH SCORES", new(0, 1.83f, -0.42f), 0.07f, 0xFF3C9C);
        corner.Add(new HighScoreTable { _screen = corner.AddSign("", new(0, 1.4f, -0.42f), 0.048f, 0x40FF90) });
    }

    /// <summary>Takes a place in the table if the points are enough for one.</summary>
    public void Enter(string name, int points)
    {
        Scores.Add(new HighScore { Name = name, Points = points });
        // The sort is stable, so in a tie the older score stays ahead. A new 1500 in the full
        // house table comes seventh, behind FAY, and is dropped.
        Scores = [.. Scores.OrderByDescending(score => score.Points).Take(Places)];
        Show();

        // The nodes follow the order of the table, and Start relies on that, as it does not sort
        // what it reads.
        var tree = new DataNode("scores", true);
        Scores.ForEach(score => tree.AddNode(DataNodeSerializer<HighScore>.Serialize(score)));
        Application.Log.Info($"The best scores: {DataNodeJson.ToJson(tree)}");
        if (FileName is { } file)
        {
            DataNodeBinary.ToBinaryFile(tree, file, BinaryFormat.Encrypted);
        }
    }

    protected override void Start()
    {
        // File.Exists is false for a null name, so a missing folder and a missing file both lead
        // to the house scores: 9000 for ANN, then 1500 less for each place, down to 1500 for FAY.
        var stored = File.Exists(FileName) ? DataNodeBinary.FromBinaryFile(FileName) : null;
        Scores =
            stored?.Nodes.ConvertAll(DataNodeSerializer<HighScore>.Deserizalize)
            ?? [.. House.Select((name, place) => new HighScore { Name = name, Points = 9000 - 1500 * place })];
        Show();
    }

    /// <summary>
    /// Places count from 1 and points are padded to five digits, which keeps the columns straight:
    /// "1  ANN  09000".
    /// </summary>
    private void Show() =>
        _screen.Text = string.Join(
            '\n',
            Scores.Select((score, place) => $"{place + 1}  {score.Name}  {score.Points:D5}")
        );
}
