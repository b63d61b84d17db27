namespace Content.Texts;

/// <summary>Videos that are watched for a reward, and the shops that they are about.</summary>
internal sealed class AdvertTexts : PhraseTable
{
    public AdvertTexts()
    {
        Add(
            "ADVERT_TITLE",
            "A word from the neighbours|Un mot des voisins|Ein Wort von den Nachbarn|Unas palabras de los vecinos|Uma palavra dos vizinhos|Слово соседям|邻居有话说|ご近所からのお知らせ|이웃의 한마디"
        );
        Add(
            "ADVERT_WATCH_DRILL",
            "Finish it for a video|Finir contre une vidéo|Fertig für ein Video|Terminarlo por un vídeo|Terminar por um vídeo|Досверлить за видео|看视频立即钻完|動画を見て掘り終える|영상 보고 끝내기"
        );
        Add(
            "ADVERT_WATCH_CASH",
            "Cash for a video|De l’argent contre une vidéo|Bargeld für ein Video|Dinero por un vídeo|Dinheiro por um vídeo|Наличные за видео|看视频领现金|動画を見てキャッシュ|영상 보고 현금 받기"
        );
        Add(
            "SKIP_DRILL_FAILED_TITLE",
            "The drill goes on|La perceuse continue|Der Bohrer läuft weiter|El taladro sigue|A furadeira continua|Дрель ещё работает|钻机仍在工作|ドリルはまだ動いています|드릴이 계속 작동합니다"
        );
        Add(
            "SKIP_DRILL_FAILED_MESSAGE",
            "The video could not be rewarded: {0}|La vidéo n’a pas pu être récompensée : {0}|Das Video konnte nicht belohnt werden: {0}|No se pudo recompensar el vídeo: {0}|Não foi possível recompensar o vídeo: {0}|Не удалось наградить за видео: {0}|无法发放视频奖励：{0}|動画の報酬を渡せませんでした：{0}|영상 보상을 지급하지 못했습니다: {0}"
        );
        Add("ADWATCH_SUCCESS_TITLE", "Thank you|Merci|Danke|Gracias|Obrigado|Спасибо|谢谢|ありがとう|감사합니다");
        Add("ADWATCH_SUCCESS_OK", "OK");
        Add(
            "ADWATCH_SUCCESS_MESSAGE",
            "You get {0}.|Vous recevez {0}.|Du bekommst {0}.|Recibes {0}.|Você recebe {0}.|Вы получаете: {0}.|你获得 {0}。|{0} を受け取りました。|받은 보상: {0}"
        );
        Add(
            "ADWATCH_SUCCESS_BONUS_MESSAGE",
            "Your boost pays {0} times: you get {1}.|Votre bonus paie {0} fois : vous recevez {1}.|Dein Bonus zahlt {0}-fach: Du bekommst {1}.|Tu bonificación paga {0} veces: recibes {1}.|Seu bônus paga {0} vezes: você recebe {1}.|Бонус ×{0}. Вы получаете: {1}.|你的加成为 {0} 倍：获得 {1}。|ブーストで {0} 倍：{1} を受け取りました。|부스트로 {0}배: {1}"
        );
        Add(
            "ADWATCH_FAILED_TITLE",
            "No reward|Pas de récompense|Keine Belohnung|Sin recompensa|Sem recompensa|Без награды|没有奖励|報酬なし|보상 없음"
        );
        Add("ADWATCH_FAILED_OK", "OK");
        Add(
            "ADWATCH_FAILED_AD_NOT_AVAILABLE",
            "There was no video to watch.|Il n’y avait pas de vidéo à regarder.|Es gab kein Video zu sehen.|No había ningún vídeo que ver.|Não havia vídeo para assistir.|Видео для просмотра не нашлось.|没有可观看的视频。|見られる動画がありませんでした。|볼 수 있는 영상이 없었습니다."
        );
        Add(
            "ADWATCH_FAILED_CLIENT_ERROR",
            "The video broke off.|La vidéo s’est interrompue.|Das Video ist abgebrochen.|El vídeo se interrumpió.|O vídeo foi interrompido.|Видео прервалось.|视频中断了。|動画が途中で止まりました。|영상이 중단되었습니다."
        );
        Add(
            "ADWATCH_FAILED_REWARD_NOT_AVAILABLE",
            "This video has no reward.|Cette vidéo n’a pas de récompense.|Für dieses Video gibt es keine Belohnung.|Este vídeo no tiene recompensa.|Este vídeo não tem recompensa.|За это видео награды нет.|这段视频没有奖励。|この動画に報酬はありません。|이 영상에는 보상이 없습니다."
        );
        Add(
            "ADWATCH_FAILED_REWARD_GRANTED",
            "The video did not play, but the reward is yours.|La vidéo n’a pas été lue, mais la récompense est à vous.|Das Video lief nicht, doch die Belohnung gehört dir.|El vídeo no se reprodujo, pero la recompensa es tuya.|O vídeo não tocou, mas a recompensa é sua.|Видео не запустилось, но награда ваша.|视频未能播放，但奖励归你。|動画は再生されませんでしたが、報酬はあなたのものです。|영상은 재생되지 않았지만 보상은 받습니다."
        );
        Add(
            "VIDEO_AD_TITLE_UNAVAILABLE",
            "No video now|Pas de vidéo pour l’instant|Gerade kein Video|Ahora no hay vídeo|Sem vídeo agora|Сейчас видео нет|暂无视频|今は動画がありません|지금은 영상 없음"
        );
        Add(
            "VIDEO_AD_POPUP_DESC_UNAVAILABLE",
            "Try again in a while.|Réessayez dans un moment.|Versuch es später noch einmal.|Inténtalo dentro de un rato.|Tente de novo daqui a pouco.|Попробуйте чуть позже.|请稍后再试。|しばらくしてからお試しください。|잠시 후 다시 시도하세요."
        );
        Add(
            "VIDEO_AD_TITLE_CAPPED",
            "Enough for today|Assez pour aujourd’hui|Genug für heute|Basta por hoy|Chega por hoje|На сегодня хватит|今天够了|今日はここまで|오늘은 여기까지"
        );
        Add(
            "VIDEO_AD_POPUP_DESC_CAPPED",
            "The neighbours pay again tomorrow.|Les voisins paient à nouveau demain.|Die Nachbarn zahlen morgen wieder.|Los vecinos vuelven a pagar mañana.|Os vizinhos pagam de novo amanhã.|Соседи снова заплатят завтра.|邻居们明天再付钱。|ご近所は明日また払ってくれます。|이웃들은 내일 다시 지불합니다."
        );
        Add(
            "VIDEO_AD_POPUP_TITLE_FAILURE",
            "The video did not play|La vidéo n’a pas été lue|Das Video lief nicht|El vídeo no se reprodujo|O vídeo não tocou|Видео не запустилось|视频未能播放|動画を再生できません|영상이 재생되지 않음"
        );
        Add(
            "VIDEO_AD_POPUP_DESC_FAILURE",
            "You are rewarded all the same. ({0})|Vous êtes récompensé malgré tout. ({0})|Du wirst trotzdem belohnt. ({0})|Recibes la recompensa de todos modos. ({0})|Você é recompensado mesmo assim. ({0})|Награду вы всё равно получите. ({0})|你仍会获得奖励。（{0}）|それでも報酬は受け取れます。（{0}）|그래도 보상은 받습니다. ({0})"
        );
        Add("VIDEO_AD_POPUP_DESC_FAILURE_ARG1", "{0}");
        Add("VIDEO_AD_POPUP_DESC_FAILURE_ARG2", "{1}: {0}");
        Add(
            "ADVERT_LOANS",
            "Orlo lends|Orlo prête|Orlo verleiht|Orlo presta|Orlo empresta|Орло даёт в долг|奥洛放贷|オルロ金融|오를로 대부",
            "Forty per cent. Bring a ring.|Quarante pour cent. Apportez une bague.|Vierzig Prozent. Bring einen Ring mit.|Cuarenta por ciento. Trae un anillo.|Quarenta por cento. Traga um anel.|Сорок процентов. Захватите кольцо.|四成利。带枚戒指来。|金利四割。指輪をお持ちください。|이자 4할. 반지를 가져오십시오."
        );
        Add(
            "ADVERT_LOCKS",
            "Halloran locks|Serrures Halloran|Schlösser von Halloran|Cerraduras Halloran|Fechaduras Halloran|Замки Халлорана|哈洛伦锁具|ハロラン錠前店|핼러런 자물쇠",
            "Never opened twice by the same person.|Jamais ouvertes deux fois par la même personne.|Noch nie zweimal von derselben Person geöffnet.|Nunca abiertas dos veces por la misma persona.|Nunca abertas duas vezes pela mesma pessoa.|Никто не открывал их дважды.|从没有人能打开第二次。|同じ人に二度開けられたことはない。|같은 사람이 두 번 연 적은 없습니다."
        );
        Add(
            "ADVERT_LAUNDRY",
            "Marketrow laundry|Blanchisserie Marketrow|Wäscherei Marketrow|Lavandería Marketrow|Lavanderia Marketrow|Прачечная на Маркет-роу|市场街洗衣店|マーケットロウ洗濯店|마켓로우 세탁소",
            "Any stain, any hour, no questions.|Toutes les taches, à toute heure, sans question.|Jeder Fleck, jede Stunde, keine Fragen.|Cualquier mancha, a cualquier hora, sin preguntas.|Qualquer mancha, a qualquer hora, sem perguntas.|Любые пятна, в любой час, без вопросов.|任何污渍，任何时间，不问缘由。|どんな染みも、何時でも、何も聞かずに。|어떤 얼룩이든, 언제든, 묻지 않습니다."
        );
    }
}
