namespace Content.Texts;

/// <summary>Durations. Each gets days, hours, minutes and seconds, in that order, and shows what it likes of them.</summary>
internal sealed class TimeTexts : TextTable
{
    public TimeTexts()
    {
        Add("TIME_SECONDS", "{3}s", "{3} s", "{3} Sek.", "{3} s", "{3} s", "{3} с", "{3}秒", "{3}秒", "{3}초");
        Add(
            "TIME_MINUTES",
            "{2}m",
            "{2} min",
            "{2} Min.",
            "{2} min",
            "{2} min",
            "{2} мин",
            "{2}分钟",
            "{2}分",
            "{2}분"
        );
        Add("TIME_HOURS", "{1}h", "{1} h", "{1} Std.", "{1} h", "{1} h", "{1} ч", "{1}小时", "{1}時間", "{1}시간");
        Add("TIME_DAYS", "{0}d", "{0} j", "{0} Tg.", "{0} d", "{0} d", "{0} д", "{0}天", "{0}日", "{0}일");
        Add(
            "TIME_MINUTES_SECONDS",
            "{2}m {3}s",
            "{2} min {3} s",
            "{2} Min. {3} Sek.",
            "{2} min {3} s",
            "{2} min {3} s",
            "{2} мин {3} с",
            "{2}分{3}秒",
            "{2}分{3}秒",
            "{2}분 {3}초"
        );
        Add(
            "TIME_HOURS_MINUTES",
            "{1}h {2}m",
            "{1} h {2} min",
            "{1} Std. {2} Min.",
            "{1} h {2} min",
            "{1} h {2} min",
            "{1} ч {2} мин",
            "{1}小时{2}分",
            "{1}時間{2}分",
            "{1}시간 {2}분"
        );
        Add(
            "TIME_DAYS_HOURS",
            "{0}d {1}h",
            "{0} j {1} h",
            "{0} Tg. {1} Std.",
            "{0} d {1} h",
            "{0} d {1} h",
            "{0} д {1} ч",
            "{0}天{1}小时",
            "{0}日{1}時間",
            "{0}일 {1}시간"
        );
    }
}
