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
            "Open now for a video|Ouvrir contre une vidéo|Jetzt öffnen für ein Video|Abrir ya por un vídeo|Abrir já por um vídeo|Открыть за видео|看视频立即打开|動画を見て今すぐ開ける|영상 보고 바로 열기"
        );
        Add(
            "ADVERT_WATCH_CASH",
            "Cash for a video|De l’argent contre une vidéo|Bargeld für ein Video|Dinero por un vídeo|Dinheiro por um vídeo|Наличные за видео|看视频领现金|動画を見てキャッシュ|영상 보고 현금 받기"
        );
        Add(
            "SKIP_DRILL_FAILED_TITLE",
            "The drill goes on|La perceuse continue|Der Bohrer läuft weiter|El taladro sigue|A broca continua|Дрель ещё работает|钻机仍在工作|ドリルはまだ動いています|드릴이 계속 작동합니다"
        );
        Add(
            "SKIP_DRILL_FAILED_MESSAGE",
            "The video could not be rewarded: {0}|La vidéo n’a pas pu être récompensée : {0}|Das Video konnte nicht belohnt werden: {0}|No se pudo recompensar el vídeo: {0}|Não foi possível recompensar o vídeo: {0}|Не удалось наградить за видео: {0}|无法发放视频奖励：{0}|動画の報酬を渡せませんでした：{0}|영상 보상을 지급하지 못했습니다: {0}"
        );
        Add("ADWATCH_SUCCESS_TITLE", "Thank you|Merci|Danke|Gracias|Obrigado|Спасибо|谢谢|ありがとう|감사합니다");
        Add(
            "ADWATCH_SUCCESS_MESSAGE",
            "You get $ {0:N0}.|Vous recevez {0:N0} $.|Du bekommst {0:N0} $.|Recibes {0:N0} $.|Você recebe $ {0:N0}.|Вы получаете {0:N0} $.|你获得 ${0:N0}。|${0:N0} を受け取りました。|${0:N0}을(를) 받습니다."
        );
        Add(
            "ADVERT_LOANS",
            "Orlo lends|Orlo prête|Orlo verleiht|Orlo presta|Orlo empresta|Орло даёт в долг|奥洛放贷|オルロ金融|오를로 대부",
            "Forty per cent. Bring a ring.|Quarante pour cent. Apportez une bague.|Vierzig Prozent. Bring einen Ring mit.|Cuarenta por ciento. Trae un anillo.|Quarenta por cento. Traga um anel.|Сорок процентов. Захватите кольцо.|四分利。带枚戒指来。|金利四割。指輪をお持ちください。|이자 4할. 반지를 가져오십시오."
        );
        Add(
            "ADVERT_LOCKS",
            "Halloran locks|Serrures Halloran|Schlösser von Halloran|Cerraduras Halloran|Fechaduras Halloran|Замки Халлорана|哈洛伦锁具|ハロラン錠前店|핼러런 자물쇠",
            "Never opened twice by the same person.|Jamais ouvertes deux fois par la même personne.|Noch nie zweimal von derselben Person geöffnet.|Nunca abiertas dos veces por la misma persona.|Nunca abertas duas vezes pela mesma pessoa.|Никто не открывал их дважды.|从没有人能打开第二次。|同じ人に二度開けられたことはない。|같은 사람이 두 번 연 적은 없습니다."
        );
        Add(
            "ADVERT_LAUNDRY",
            "Marketrow laundry|Blanchisserie Marketrow|Wäscherei Marketrow|Lavandería Marketrow|Lavanderia Marketrow|Прачечная Marketrow|Marketrow 洗衣店|マーケットロウ洗濯店|마켓로 세탁소",
            "Any stain, any hour, no questions.|Toutes les taches, à toute heure, sans question.|Jeder Fleck, jede Stunde, keine Fragen.|Cualquier mancha, a cualquier hora, sin preguntas.|Qualquer mancha, a qualquer hora, sem perguntas.|Любые пятна, в любой час, без вопросов.|任何污渍，任何时间，不问缘由。|どんな染みも、何時でも、何も聞かずに。|어떤 얼룩이든, 언제든, 묻지 않습니다."
        );
    }
}
