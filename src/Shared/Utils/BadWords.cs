namespace RadazUvodarIderezi.Shared.Utils;

/// <summary>Words that nobody should have to read, in the languages that players are likely to use them in.</summary>
public static class BadWords
{
    private const char FirstIdeograph = '\u2E80';

    /// <summary>
    /// First what is bad wherever it stands, then what harmless words contain, so that only the whole word counts. All
    /// count in every language, so what means something else in another one is left out.
    /// </summary>
    private static readonly Dictionary<string, (string Anywhere, string Alone)> Languages = new()
    {
        ["english"] = (
            "fuck nigger nigga faggot asshole arsehole bitch hitler wanker",
            "shit shits shitty bullshit cunt cunts cock cocks dick dicks whore whores slut sluts nazi nazis rape raped rapist retard retards retarded twat twats tranny kys"
        ),
        ["french"] = ("connard connasse encule salope negresse", "pute putes merde couilles batard niquer ntm fdp"),
        ["italian"] = ("vaffanculo stronzo stronza frocio coglione", "cazzo merda puttana"),
        ["german"] = (
            "arschloch hurensohn fotze wichser scheisse scheiße missgeburt schwuchtel",
            "hure huren nutte neger ficken ficker"
        ),
        ["spanish"] = ("gilipollas maricon hijodeputa pendejo", "puta putas puto putos mierda coño cabron"),
        ["portuguese"] = ("caralho filhodaputa arrombado", "porra foder buceta viado"),
        ["russian"] = ("хуй пизд хуйн долбоеб пидор пидар ублюд", "сука суки блядь блять ебать мудак гандон шлюха"),
        ["chinese"] = ("傻逼 操你 草泥马 妈逼 狗日的 他妈的 王八蛋 婊子", ""),
    };

    private static readonly string[] Anywhere = Read(list => list.Anywhere);
    private static readonly HashSet<string> Alone = [.. Read(list => list.Alone)];

    /// <summary>Whether a word, which has letters only, is one of them or hides one.</summary>
    public static bool Match(string word) => Fold(word) is var folded && (IsBadAlone(folded) || HidesBad(folded));

    /// <summary>The text with asterisks in place of every bad word.</summary>
    public static string Censor(string text)
    {
        var folded = Fold(text);
        var shown = text.ToCharArray();
        for (int start = 0, end; start < text.Length; start = end + 1)
        {
            end = folded.IndexOf(' ', start) is >= 0 and var space ? space : text.Length;
            if (IsBadAlone(folded[start..end]))
            {
                shown.AsSpan(start..end).Fill('*');
            }
        }

        foreach (var bad in Anywhere)
        {
            for (var at = folded.IndexOf(bad, StringComparison.Ordinal); at >= 0; )
            {
                var (start, end) = WordAround(folded, at, at + bad.Length);
                shown.AsSpan(start..end).Fill('*');
                at = folded.IndexOf(bad, end, StringComparison.Ordinal);
            }
        }

        return new string(shown);
    }

    private static bool IsBadAlone(string folded) => Alone.Contains(folded);

    private static bool HidesBad(string folded) =>
        Array.Exists(Anywhere, bad => folded.Contains(bad, StringComparison.Ordinal));

    /// <summary>Ideographs are words by themselves: what stands around them is another word.</summary>
    private static (int Start, int End) WordAround(string folded, int start, int end)
    {
        while (start > 0 && folded[start - 1] is not ' ' and < FirstIdeograph)
        {
            start--;
        }

        while (end < folded.Length && folded[end] is not ' ' and < FirstIdeograph)
        {
            end++;
        }

        return (start, end);
    }

    private static string[] Read(Func<(string Anywhere, string Alone), string> choose) =>
        [
            .. Languages
                .Values.SelectMany(list => choose(list).Split(' ', StringSplitOptions.RemoveEmptyEntries))
                .Select(Fold)
                .Distinct(),
        ];

    /// <summary>Character by character: small, without accents, the usual disguises undone, and a space for what is no letter.</summary>
    private static string Fold(string text) => string.Concat(text.Select(Fold));

    private static char Fold(char character)
    {
        const string disguises = "013457@$àáâãäåçèéêëìíîïñòóôõöùúûüё";
        const string letters = "oieastasaaaaaaceeeeiiiinooooouuuuе";
        var small = char.ToLowerInvariant(character);
        return disguises.IndexOf(small) is >= 0 and var index ? letters[index]
            : char.IsLetter(small) ? small
            : ' ';
    }
}
