/*
 * Lists the texts on the state of the police and the crew's notoriety, and builds the pattern for
 * the running line. The states come as pairs of keys, SCROLLING_ for a full sentence and
 * STATIONARY_ for a short label, and a notoriety message as a header and a body. The constructor
 * adds them to the inherited rows, which LanguageFiles collects, checks and bakes. Repeated serves
 * only the pattern, whose number of copies varies by language because sentences differ in length.
 */
namespace Content.Texts;

/// <summary>The line that tells the crew how far the police are: first as it runs by, then as it stands.</summary>
internal sealed class AssaultTexts : TextTable
{
    public AssaultTexts()
    {
        // Spaces at a line's end have no width, and there the ticker begins again. It has to be twice as long as the panel.
        var (few, more, most) = (Repeated(4), Repeated(5), Repeated(7));
        // English to Portuguese get 4 copies, Russian 5, Chinese 7, Japanese and Korean 5. The
        // differing counts pass the check because PlaceholdersOf gathers distinct placeholders:
        // each pattern comes down to a single {0}, the same as the English.
        Add("ASSAULT_PRESENTER_SCROLLING_FORMAT", few, few, few, few, few, more, most, more, more);
        // German, Spanish and Portuguese speak to one player here (“du bist”, “eres”, “você é”),
        // but to the whole crew in the lines that follow the masks.
        Add(
            "SCROLLING_CASING",
            "Without a mask you are a customer, where customers may go",
            "Sans masque, vous êtes un client, là où les clients ont accès",
            "Ohne Maske bist du ein Kunde, wo Kunden hindürfen",
            "Sin máscara eres un cliente, donde se admiten clientes",
            "Sem máscara, você é um cliente, onde clientes podem entrar",
            "Без маски вы просто клиент там, куда пускают клиентов",
            "没戴面具，在顾客能去的地方，你就是顾客",
            "素顔なら、客が入れる場所ではただの客だ",
            "맨얼굴이면, 손님이 갈 수 있는 곳에서는 그저 손님입니다"
        );
        Add(
            "STATIONARY_CASING",
            "Casing",
            "Repérage",
            "Auskundschaften",
            "Reconocimiento",
            "Reconhecimento",
            "Разведка",
            "踩点",
            "下見",
            "사전 답사"
        );
        // This line addresses several players, hence the plural in “bleibt”, “os vean” and
        // “fiquem”. The label below is plural too where the language shows it, as in “Masqués”.
        Add(
            "SCROLLING_STEALTH",
            "Masks on: stay out of sight",
            "Masques mis : restez hors de vue",
            "Masken auf: bleibt außer Sicht",
            "Máscaras puestas: que no os vean",
            "Máscaras postas: fiquem fora de vista",
            "Маски надеты: не попадайтесь на глаза",
            "面具已戴上：别让人看见",
            "マスク着用。見つからないように動け",
            "마스크 착용. 눈에 띄지 마세요"
        );
        Add(
            "STATIONARY_STEALTH",
            "Masked",
            "Masqués",
            "Maskiert",
            "Enmascarados",
            "Mascarados",
            "В масках",
            "已戴面具",
            "マスク着用中",
            "마스크 착용 중"
        );
        // The shortest running sentence in Chinese, with 6 characters, so it puts the count of 7
        // to the test: 7 × (6 + 7) makes 91 characters with the separators. The 27 characters of
        // the English reach 4 × (27 + 7) = 136. Measure again after shortening a sentence.
        Add(
            "SCROLLING_POLICE_INBOUND",
            "The police are on their way",
            "La police est en route",
            "Die Polizei ist unterwegs",
            "La policía está en camino",
            "A polícia está a caminho",
            "Полиция уже едет",
            "警察正在赶来",
            "警察が向かっている",
            "경찰이 오고 있습니다"
        );
        Add(
            "STATIONARY_POLICE_INBOUND",
            "Police inbound",
            "Police en approche",
            "Polizei im Anmarsch",
            "Policía en camino",
            "Polícia a caminho",
            "Полиция в пути",
            "警察将至",
            "警察接近中",
            "경찰 접근 중"
        );
        Add(
            "SCROLLING_ACTIVE_ASSAULT",
            "The police are coming in: take cover",
            "La police donne l’assaut : à couvert",
            "Die Polizei greift an: geht in Deckung",
            "La policía entra: poneos a cubierto",
            "A polícia está entrando: protejam-se",
            "Полиция идёт на штурм: в укрытие",
            "警察攻进来了：快找掩护",
            "警察が突入してくる。身を隠せ",
            "경찰이 진입합니다. 엄폐하세요"
        );
        Add(
            "STATIONARY_ACTIVE_ASSAULT",
            "Police assault",
            "Assaut de la police",
            "Polizeiangriff",
            "Asalto policial",
            "Ataque da polícia",
            "Штурм полиции",
            "警察进攻",
            "警察の突入",
            "경찰 진압 작전"
        );
        // The sentence adds advice to the news, while the label below gives the news alone.
        Add(
            "SCROLLING_FALLBACK",
            "The police are falling back: use the time",
            "La police se replie : profitez-en",
            "Die Polizei zieht sich zurück: nutzt die Zeit",
            "La policía se repliega: aprovechad el momento",
            "A polícia está recuando: aproveitem o tempo",
            "Полиция отступает: не теряйте времени",
            "警察正在后撤：抓紧时间",
            "警察が引いていく。今のうちに動け",
            "경찰이 물러납니다. 이 틈을 이용하세요"
        );
        Add(
            "STATIONARY_FALLBACK",
            "Police falling back",
            "Repli de la police",
            "Polizei zieht sich zurück",
            "La policía se repliega",
            "Polícia recuando",
            "Полиция отступает",
            "警察后撤",
            "警察後退中",
            "경찰 후퇴 중"
        );
        // Header and body are separate rows, and nothing here joins them, so both need to be
        // changed together to stay in step.
        Add(
            "NOTORIETY_INCREASED_HEADER",
            "Notoriety rises",
            "Notoriété en hausse",
            "Bekanntheit steigt",
            "Aumenta la notoriedad",
            "Notoriedade em alta",
            "Дурная слава растёт",
            "恶名上升",
            "悪名上昇",
            "악명 상승"
        );
        Add(
            "NOTORIETY_INCREASED_BODY",
            "Heavier police are coming",
            "La police envoie des renforts",
            "Schwerer bewaffnete Polizei rückt an",
            "Vienen policías más duros",
            "Vem polícia mais pesada",
            "Едут силы посерьёзнее",
            "更强的警力将至",
            "重装備の警官が来る",
            "더 강한 경찰이 옵니다"
        );
        Add(
            "NOTORIETY_MAXED_HEADER",
            "Notoriety at its height",
            "Notoriété maximale",
            "Höchste Bekanntheit",
            "Notoriedad máxima",
            "Notoriedade máxima",
            "Слава на пределе",
            "恶名已达顶点",
            "悪名最高潮",
            "악명 최고조"
        );
        // “They” is left unexplained in several languages, so the text relies on the reader
        // knowing that the police are meant.
        Add(
            "NOTORIETY_MAXED_BODY",
            "They send the best they have",
            "Ils envoient leurs meilleures unités",
            "Sie schicken ihre Besten",
            "Envían a los mejores",
            "Mandam os melhores que têm",
            "Они шлют лучших",
            "他们派出了精锐",
            "精鋭が送り込まれる",
            "최정예가 투입됩니다"
        );
    }

    /// <summary>
    /// Join sets bullets only between the copies, so the last one is added by hand, with
    /// non-breaking spaces that keep their width at the end. Thus the gap where the line starts
    /// over equals the gaps inside it. Repeated(2) gives two {0}, one bullet between them and one
    /// after. The string is not interpolated, so {0} stays in the text to be filled later.
    /// </summary>
    private static string Repeated(int times) =>
        string.Join("   •   ", Enumerable.Repeat("{0}", times)) + "   •\u00A0\u00A0\u00A0";
}
