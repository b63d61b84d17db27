namespace Content.Texts;

internal sealed class PartyTexts : TextTable
{
    public PartyTexts()
    {
        Add(
            "PING_TOO_HIGH_TITLE",
            "Too far away",
            "Trop loin",
            "Zu weit weg",
            "Demasiado lejos",
            "Longe demais",
            "Слишком далеко",
            "距离太远",
            "遠すぎます",
            "너무 멀어요"
        );
        Add(
            "PING_TOO_HIGH_DESCRIPTION",
            "No region answers fast enough for a match. The nearest is {0} with {1} ms. (Session {2})",
            "Aucune région ne répond assez vite pour une partie. La plus proche est {0} avec {1} ms. (Session {2})",
            "Keine Region antwortet schnell genug für ein Match. Die nächste ist {0} mit {1} ms. (Sitzung {2})",
            "Ninguna región responde lo bastante rápido para una partida. La más cercana es {0}, con {1} ms. (Sesión {2})",
            "Nenhuma região responde rápido o bastante para uma partida. A mais próxima é {0}, com {1} ms. (Sessão {2})",
            "Ни один регион не отвечает достаточно быстро для матча. Ближайший — {0}: {1} мс. (Сеанс {2})",
            "没有任何区域的响应速度足以进行比赛。最近的是 {0}，延迟 {1} 毫秒。（会话 {2}）",
            "マッチに十分な速さで応答する地域がありません。最も近いのは{0}で{1}ミリ秒です。（セッション {2}）",
            "경기를 하기에 충분히 빠르게 응답하는 지역이 없습니다. 가장 가까운 곳은 {0}, {1}ms입니다. (세션 {2})"
        );
    }
}
