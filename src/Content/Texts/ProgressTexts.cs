/*
 * Fills a phrase table with the wording for seasons, reputation, side jobs and the claiming of
 * rewards. Its constructor registers each key with either nine translations separated by bars, in
 * the same language order throughout, or a single pattern without words. Numbered placeholders
 * remain in the text, so whoever formats a phrase must supply the arguments in the order the
 * numbers expect.
 */
namespace Content.Texts;

/// <summary>The screens of what is earned by playing: levels and their rewards.</summary>
internal sealed class ProgressTexts : PhraseTable
{
    public ProgressTexts()
    {
        // "Saison" and "Temporada" each appear twice because French and German, and Spanish and
        // Portuguese, share the word. Dropping a repeat would shift the languages after it.
        Add("PAGE_SEASON", "Season|Saison|Saison|Temporada|Temporada|Сезон|赛季|シーズン|시즌");
        Add("PAGE_REPUTATION", "Reputation|Réputation|Ruf|Reputación|Reputação|Репутация|声望|名声|명성");
        Add(
            "EARNED_SOMETHING",
            "You have earned something|Vous avez gagné quelque chose|Du hast dir etwas verdient|Te has ganado algo|Você ganhou algo|Вы кое-что заслужили|你获得了奖励|報酬を獲得しました|보상을 획득했습니다"
        );
        Add("EARNED", "Earned|Gagné|Verdient|Ganado|Conquistado|Получено|已获得|獲得|획득");
        Add("CLAIM", "Claim|Récupérer|Abholen|Recoger|Resgatar|Забрать|领取|受け取る|받기");
        Add(
            "CLAIM_REWARDS",
            "Claim rewards|Tout récupérer|Alles abholen|Recoger todo|Resgatar tudo|Забрать всё|领取奖励|報酬を受け取る|보상 받기"
        );
        Add(
            "STEP_SEE_CONTRACTS",
            "See who else is hiring|Voyez qui d’autre recrute|Sieh, wer sonst noch zahlt|Mira quién más contrata|Veja quem mais contrata|Узнайте, кто ещё нанимает|看看还有谁在雇人|ほかの依頼を見る|다른 의뢰 살펴보기"
        );
        Add(
            "STEP_UPGRADE",
            "Upgrade your gear|Améliorez votre équipement|Verbessere deine Ausrüstung|Mejora tu equipo|Melhore seu equipamento|Улучшите снаряжение|升级你的装备|装備を強化する|장비 강화하기"
        );
        Add(
            "STEP_OPEN_SAFE",
            "Open a safe|Ouvrez un coffre|Öffne einen Tresor|Abre una caja|Abra um cofre|Откройте сейф|打开一个保险箱|金庫を開ける|금고 열기"
        );
        Add(
            "REWARD_DIFFICULTY",
            "New difficulty|Nouvelle difficulté|Neue Schwierigkeit|Nueva dificultad|Nova dificuldade|Новая сложность|新难度|新しい難易度|새 난이도"
        );
        Add(
            "REWARD_DISTRICT",
            "District opens|Quartier ouvert|Viertel wird frei|Barrio abierto|Bairro aberto|Район открыт|新区域开放|地区が開放|지역 개방"
        );
        Add("LANE_ALL", "For all|Pour tous|Für alle|Para todos|Para todos|Для всех|所有人|全員|모두");
        Add("LANE_PASS", "Pass|Passe|Pass|Pase|Passe|Пропуск|通行证|パス|패스");
        // Repeats the word of the plain pass in each language, so the two entries need changing
        // together.
        Add("LANE_PASS_PLUS", "Pass +|Passe +|Pass +|Pase +|Passe +|Пропуск +|通行证+|パス＋|패스+");
        Add("TRACK_LEVEL", "{0}");
        Add(
            "PAGE_SIDE_JOBS",
            "Side jobs|Petits boulots|Nebenjobs|Encargos|Bicos|Подработка|支线任务|サイドジョブ|부업"
        );
        Add(
            "SEASON_OVER",
            "The season is over|La saison est terminée|Die Saison ist vorbei|La temporada ha terminado|A temporada acabou|Сезон окончен|本赛季已结束|シーズンは終了しました|시즌이 끝났습니다"
        );
        // N0 groups the digits by culture and drops decimals: 1500 and 2000 give "1,500 / 2,000"
        // in US English.
        Add("SIDE_JOB_PROGRESS", "{0:N0} / {1:N0}");
        // The gender agrees with the word for a side job in the page title above: masculine in
        // French for "boulot", feminine in Russian for "подработка". A new translation there may
        // need a new ending here.
        Add(
            "SIDE_JOB_REPLACED",
            "A new one is on its way|Un nouveau arrive|Ein neuer kommt gleich|Llega uno nuevo|Um novo está a caminho|Скоро будет новая|新任务即将到来|次の仕事が届きます|새 부업이 곧 옵니다"
        );
        Add(
            "SIDE_JOBS_ADVANCED",
            "On the side|En passant|Nebenbei|De paso|De passagem|Попутно|顺手完成|ついでに|틈틈이"
        );
        Add(
            "XP_AMOUNT",
            "{0:N0} in all|{0:N0} au total|{0:N0} insgesamt|{0:N0} en total|{0:N0} no total|Всего {0:N0}|共{0:N0}|合計{0:N0}|총 {0:N0}"
        );
        // Chinese, Japanese and Korean use a slash in place of a word, so 3 and 40 give "3 of 40"
        // in English and "3/40" there. The part comes before the whole in all nine.
        Add(
            "NUMBER_OUT_OF_NUMBER",
            "{0:N0} of {1:N0}|{0:N0} sur {1:N0}|{0:N0} von {1:N0}|{0:N0} de {1:N0}|{0:N0} de {1:N0}|{0:N0} из {1:N0}|{0:N0}/{1:N0}|{0:N0}/{1:N0}|{0:N0}/{1:N0}"
        );
        // The placeholder may stand anywhere in the phrase: season 2 is "Season 2" in English, but
        // in Chinese the number sits between two characters.
        Add(
            "TESSEL_PASS_SEASON_TITLE",
            "Season {0}|Saison {0}|Saison {0}|Temporada {0}|Temporada {0}|Сезон {0}|第{0}赛季|シーズン{0}|시즌 {0}"
        );
        Add("REMAINING_USES", "× {0}");
    }
}
