namespace Content.Texts;

/// <summary>What the crew is told of its masks, of the people in the house and of the alarm.</summary>
internal sealed class StealthTexts : PhraseTable
{
    public StealthTexts()
    {
        Add(
            "INTERACT_MASK",
            "Putting on the mask…|Vous mettez le masque…|Maske wird aufgesetzt…|Poniéndote la máscara…|Colocando a máscara…|Надеваем маску…|正在戴上面具…|マスクを着けています…|마스크 쓰는 중…"
        );
        Add(
            "HOLD_FOR_MASK",
            "Put on your mask|Mettre le masque|Maske aufsetzen|Ponerte la máscara|Colocar a máscara|Надеть маску|戴上面具|マスクを着ける|마스크 쓰기"
        );
        Add(
            "ALERT_NO_SUSPICIOUS_ACTIONS",
            "Walk like a customer|Marchez comme un client|Geh wie ein Kunde|Camina como un cliente|Ande como um cliente|Ведите себя как клиент|像顾客一样走|客のように歩こう|손님처럼 걸으세요"
        );
        Add(
            "ALERT_CREW_WAITS",
            "Your crew stays put until the alarm|Votre équipe attend l’alarme sans bouger|Deine Crew wartet hier bis zum Alarm|Tu banda espera quieta hasta la alarma|Sua equipe fica parada até o alarme|Банда ждёт на месте до тревоги|警报响起前，队友会原地待命|警報が鳴るまでクルーは待機する|경보가 울릴 때까지 팀은 대기합니다"
        );
        Add("INTERACTION_TIE_NPC", "Tie up|Ligoter|Fesseln|Atar|Amarrar|Связать|捆住|縛る|묶기");
        Add(
            "INTERACTION_TIE_NPC_PROGRESS",
            "Tying up…|Ligotage…|Wird gefesselt…|Atando…|Amarrando…|Связываем…|正在捆绑…|縛っています…|묶는 중…"
        );
        Add("INTERACTION_UNTIE_NPC", "Untie|Détacher|Losbinden|Desatar|Desamarrar|Развязать|松绑|ほどく|풀어주기");
        Add(
            "INTERACTION_UNTIE_NPC_PROGRESS",
            "Untying…|Libération…|Wird losgebunden…|Desatando…|Desamarrando…|Развязываем…|正在松绑…|ほどいています…|푸는 중…"
        );
        Add(
            "POLICE_ALERTED",
            "Police alerted|Police alertée|Polizei alarmiert|Policía avisada|Polícia acionada|Полиция вызвана|已惊动警方|警察に通報された|경찰 신고됨"
        );
        Add(
            "ALERT_MESSAGE_DEFAULT",
            "Somebody has raised the alarm|Quelqu’un a donné l’alarme|Jemand hat Alarm geschlagen|Alguien ha dado la alarma|Alguém deu o alarme|Кто-то поднял тревогу|有人拉响了警报|誰かが通報した|누군가 신고했습니다"
        );
        Add(
            "ALERT_GUARD_TOUCH",
            "Somebody was jostled and reported it|Quelqu’un a été bousculé, et l’a dit|Jemand wurde angefasst und hat es gemeldet|Alguien notó el contacto y avisó|Alguém foi tocado e avisou|Кого-то задели, и он сообщил|有人被碰到并报了警|触られた者が通報した|누군가 부딪힌 뒤 신고했습니다"
        );
        Add(
            "ALERT_GUARD_SIGHT",
            "You were seen|Vous avez été vu|Du wurdest gesehen|Te han visto|Você foi visto|Вас заметили|有人看见你了|姿を見られた|들켰습니다"
        );
        Add(
            "ALERT_GUARD_AUDIO",
            "You were heard|Vous avez été entendu|Du wurdest gehört|Te han oído|Você foi ouvido|Вас услышали|有人听见了你的动静|物音を聞かれた|소리를 들켰습니다"
        );
        Add(
            "ALERT_CAMERA",
            "A camera saw you|Une caméra vous a vu|Eine Kamera hat dich gesehen|Te ha visto una cámara|Uma câmera viu você|Вас увидела камера|监控拍到了你|カメラに映った|카메라에 찍혔습니다"
        );
        Add(
            "ALERT_WIRED_CASH",
            "The last bundle was wired|La dernière liasse était piégée|Das letzte Bündel war verdrahtet|El último fajo tenía alarma|O último maço tinha alarme|Последняя пачка была с датчиком|最后一捆钱连着警报|最後の札束に警報が付いていた|마지막 돈다발에 경보가 있었습니다"
        );
    }
}
